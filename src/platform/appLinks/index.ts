/** Links of the outside world that open the app. */
export interface AppLink {
  url: string;
}

export interface AppLinks {
  /** The link that started the app. */
  startingLink(): Promise<AppLink | null>;
  onLink(handler: (link: AppLink) => void): () => void;
}

export declare const appLinks: AppLinks;
