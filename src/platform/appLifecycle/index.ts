/** Whether the app is in front, and the ways out of it. */
export type AppPhase = 'active' | 'inactive' | 'background';

export interface AppLifecycle {
  current(): AppPhase;
  onChange(handler: (phase: AppPhase) => void): () => void;
  /** The hardware back key; a handler that answers true keeps the key from everybody else. */
  onBackKey(handler: () => boolean): () => void;
  leaveApp(): void;
}

export declare const appLifecycle: AppLifecycle;
