/** Permissions that the system grants, in the words of each platform. */
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again' | 'blocked' | 'unavailable';

export interface Permissions {
  checkCamera(): Promise<PermissionAnswer>;
  requestCamera(): Promise<PermissionAnswer>;
  requestStorage(): Promise<PermissionAnswer>;
}

export declare const permissions: Permissions;
