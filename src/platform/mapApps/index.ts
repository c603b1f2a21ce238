import type { Position } from '../location';

export interface Trip {
  /** A point, or an address for the map to look for. */
  to: Position | string;
  from?: Position;
}

export interface MapApp {
  name: string;
  /** What opens the trip in this app. */
  linkOf(trip: Trip): string;
}

/** The map apps that this phone has; one of them is always there. */
export declare function installedMapApps(): Promise<MapApp[]>;
