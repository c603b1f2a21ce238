import type { ReactElement, ReactNode } from 'react';

export interface WebPageProps {
  address: string;
  title?: string;
  /** What the page runs once it is loaded. A browser lets nobody into another's page. */
  script?: string;
  /** The page is there, or will not come. */
  onLoadEnd: () => void;
  /** Shown for a page that does not come; a browser has words of its own for that. */
  substitute: ReactElement;
}

/** A page of the web. It fills its place, scrolls by itself and learns nothing of the app. */
export declare function WebPage(props: WebPageProps): ReactNode;
