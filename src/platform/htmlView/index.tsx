import type { ReactNode } from 'react';

export interface HtmlViewProps {
  /** A whole page, of which nothing is trusted. */
  html: string;
  /** Names the view for screen readers. */
  title: string;
  /**
   * Pictures, type faces and styles may come from any host, which thus learns that the page is read.
   * Without it the page loads nothing, and only what it holds itself is shown.
   */
  hasOutsideParts?: boolean;
  /** What is wider than the view can be moved inside it. */
  isScrollable?: boolean;
  /** A page stands and has its height, or will not come. */
  onShown?: () => void;
  testID?: string;
}

/**
 * Shows the formatting of somebody else's HTML, as wide as its place and as high as its content.
 * Its scripts don't run, it has no controls and no frames, and the view never leaves the page; a
 * tapped link to the web, a phone number or a mailbox goes to the system.
 */
export declare function HtmlView(props: HtmlViewProps): ReactNode;

/** Where such a page finds one of the app's type faces: the value of `src` in its style. */
export declare function fontSource(fontName: string): string;
