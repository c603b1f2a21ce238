/** A feature's section on the page of things to try. */
export interface ToTry {
  title: string;
  /** The way there, in a sentence or two. */
  how?: string;
  /** Where the way begins, if not at the app's first screen. */
  link?: string;
  /** What to type or choose, and what happens then. */
  things: [what: string, about: string][];
}
