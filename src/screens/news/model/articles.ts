import { fileName } from '@/app/config/fileName';
import {
  flag,
  list,
  needed,
  number,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

/** A push message names an article by a text, the answers by a number. */
export type ArticleId = string | number;

export const newsCategory = record({ code: needed(text), title: orElse(text, '') });

export type NewsCategory = Read<typeof newsCategory>;

const summary = {
  articleId: needed(textOrNumber),
  title: text,
  description: text,
  headerImageUid: text,
  likesNum: number,
  userLike: flag,
  publishDate: text,
  category: record({ title: text, color: text }),
};

export const newsListItem = record(summary);

export type NewsListItem = Read<typeof newsListItem>;

export const newsArticle = record({
  ...summary,
  content: text,
  tags: list(text),
  attachments: list(text),
});

export const storedFileInfo = record({
  fileUuid: needed(text),
  /** The part of the store in which it lies. */
  source: text,
  /** Without the extension. */
  filename: orElse(fileName, ''),
  fileExtension: orElse(fileName, ''),
  fileMimeType: orElse(text, 'application/octet-stream'),
  /** Bytes. */
  size: orElse(number, 0),
});

export type StoredFileInfo = Read<typeof storedFileInfo>;
