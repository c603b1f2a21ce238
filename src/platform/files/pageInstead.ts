import { isMarkup } from '../network/markup';

/** Here a page may be the file itself: old Excel and Word wrote such too. */
const MAY_BE_PAGE = /\.(x?html?|xml|svg|xls|doc)$/i;

/** So many bytes tell what a file is. The type that a server names tells nothing. */
export const START_LENGTH = 1024;

/** Fails when a gateway or a hotel's sign-in sent a page in place of a file, as if all were well. */
export function refusePage(start: string, fileName: string) {
  if (isMarkup(start) && !MAY_BE_PAGE.test(fileName)) {
    throw new Error('A page came in place of the file');
  }
}
