import type { ReactElement, ReactNode, Ref } from 'react';

export interface SessionPageHandle {
  /** One page back; on the first one nothing happens. */
  goBack(): void;
}

export interface SessionPageProps {
  ref: Ref<SessionPageHandle>;
  address: string;
  title: string;
  /** Gets the whole markup of every page that has been loaded. */
  onMarkup: (markup: string) => void;
  /** Covers a page while it loads. */
  loader: ReactElement;
  /** Shown for a page that does not come; `retry` asks for it again. */
  substitute: (retry: () => void) => ReactElement;
}

/** A site in which the user moves on by its links, signed in by the cookies of `webCookies`. */
export declare function SessionPage(props: SessionPageProps): ReactNode;
