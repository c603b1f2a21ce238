/** The phone's protected store (Android shared preferences, iOS keychain) under the name "dolvenik". */
export interface ProtectedStorage {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export declare const protectedStorage: ProtectedStorage;
