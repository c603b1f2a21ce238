/** Whether a text begins like a page, of HTML as of XML. */
export const isMarkup = (text: string) => /^\s*<[!?a-z]/i.test(text);
