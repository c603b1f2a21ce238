import { list, needed, type Read, record, text, textOrNumber } from '@/platform/shapes';

/** The area under which the reports know the events of the dealers' news. */
export const NEWS_DEALER = 'news_dealer';

const CATEGORY_COLORS = new Map([
  ['MOT_PROGRAM', '#FF6634'],
  ['IMPORTANT', '#C882FF'],
  ['NOT_OP_PROGRAM', '#00B6F3'],
  ['OP_PROGRAM', '#FF58A6'],
  ['PO', '#FFAF10'],
  ['PROMOTION', '#C7E200'],
  ['SALON', '#1FE7CA'],
]);

export const getDealerNewsCategoryColor = (code = '') => CATEGORY_COLORS.get(code);

const heading = {
  title: text,
  description: text,
  headerImageUid: text,
  publishDate: text,
  category: record({ code: text, title: text }),
};

export const dealerNewsListItem = record({ id: needed(textOrNumber), ...heading });

export type DealerNewsListItem = Read<typeof dealerNewsListItem>;

export const dealerArticle = record({
  ...heading,
  /** HTML. */
  content: text,
  attachments: list(text),
  /** Parted by commas. */
  tags: text,
  /** The kinds of units to which the article is addressed, and the very units. */
  displayAreas: list(record({ subunitType: text })),
  // An entry of no use stays: without it the article would seem to be for more people than it is.
  displayAreaFilters: list(record({ subunitId: textOrNumber, subunitType: text })),
});

export type DealerArticle = Read<typeof dealerArticle>;
