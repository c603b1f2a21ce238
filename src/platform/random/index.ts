/** Bytes that nobody can foretell. */
export declare function randomBytes(count: number): Uint8Array;
