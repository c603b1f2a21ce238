/** The location service. */
export interface Position {
  latitude: number;
  longitude: number;
}

export type Accuracy = 'coarse' | 'fine';

export interface LocationService {
  isGranted(accuracy: Accuracy): Promise<boolean>;
  /** Asks the user; "never_ask_again" when the system no longer shows the question. */
  request(accuracy: Accuracy): Promise<'granted' | 'denied' | 'never_ask_again'>;
  /** Unless it is to go unnoticed, Android offers to switch the location on where it is off. */
  latestPosition(manner?: { isUnnoticed: boolean }): Promise<Position | null>;
}

export declare const locationService: LocationService;
