/** Screenshots: blocked while personal data is shown, and reported when one was taken. */
export interface Screenshots {
  forbid(): Promise<void>;
  allow(): Promise<void>;
  onTaken(handler: () => void): () => void;
}

export declare const screenshots: Screenshots;
