/** The cookies with which pages inside the app are asked for. */
export interface WebCookies {
  clearAll(): Promise<void>;
  /** For every path of the address's host, and for no other host; no script of a page reads it. */
  set(address: string, name: string, value: string): Promise<void>;
}

export declare const webCookies: WebCookies;
