/** The two analytics services, as far as the app calls them. */
export type EventMap = { [level: string]: EventMap | string };

/**
 * Parameters are flat strings here, while an EventMap may nest.
 */
export interface FirebaseAnalytics {
  logEvent(name: string, parameters: Record<string, string>): Promise<void>;
  setUserId(id: string): Promise<void>;
  setUserProperties(properties: Record<string, string | null>): Promise<void>;
}

/**
 * These calls return nothing, so a caller can't wait for them or learn that one failed.
 */
export interface AppMetrica {
  activateWithApiKey(key: string): void;
  reportEvent(name: string, parameters: EventMap): void;
  setUserProfileID(id: string): void;
  setUserProfileAttributes(attributes: Record<string, string>): void;
  sendEventsBuffer(): void;
}

/**
 * Only declared: the native and web files supply the values and must both keep to these types.
 */
export declare const firebaseAnalytics: FirebaseAnalytics;
export declare const appMetrica: AppMetrica;
