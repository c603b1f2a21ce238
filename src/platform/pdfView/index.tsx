import type { ReactNode } from 'react';

export interface PdfViewProps {
  address: string;
  /** Sent with the request for the file, and no others. */
  headers?: Record<string, string>;
  title?: string;
  onLoad: () => void;
  /** The file didn't come, or is no PDF. */
  onError: (error: unknown) => void;
}

/** Fetches a PDF file once and shows it. It fills its place and scrolls by itself. */
export declare function PdfView(props: PdfViewProps): ReactNode;
