/*
 * Serves the news: categories, pages of articles chosen by filter or tag, single articles, their
 * neighbours and likes. The lists keep the order in which the world holds its articles. A like
 * changes the article's own set of users, and each article is passed through seenBy on its way
 * out, so the caller gets a count and their own mark instead of that set.
 */
import { call } from '../core/call';
import {
  either,
  flag,
  list,
  nullable,
  number,
  oneOf,
  record,
  text,
  textLike,
} from '../core/shapes';
import type { World } from '../core/world';
import type { Seller } from '../people/sellers';
import { done, refused } from './answers';
import { signedIn } from './doors';
import { type Article, articles, CATEGORIES } from './newsArticles';

const PAGE_SIZE = 10;

/**
 * A request carries either the whole filter or a tag. Search text of one or two characters is
 * refused, while an empty one is allowed.
 */
const filterParams = either(
  record({
    searchParam: textLike(/^(.{3,})?$/s, 'nothing, or three characters and more'),
    from: nullable(textLike(/^\d{4}-\d\d-\d\dT00:00:00\.000Z$/, 'the start of a UTC day')),
    to: nullable(textLike(/^\d{4}-\d\d-\d\dT23:59:59\.999Z$/, 'the end of a UTC day')),
    categories: list(oneOf(...CATEGORIES.map(({ code }) => code))),
  }),
  record({ tag: text }),
);

function fits(article: Article, wanted: ReturnType<typeof filterParams>) {
  if ('tag' in wanted) return article.tags.includes(wanted.tag);
  const { title, description, publishDate, category } = article;
  // Dates are compared as text, which holds only while publishDate has the same UTC form as the
  // bounds. Empty search text, a null bound and an empty list of categories each let everything
  // through.
  return (
    `${title} ${description}`.toLowerCase().includes(wanted.searchParam.toLowerCase()) &&
    (wanted.from === null || publishDate >= wanted.from) &&
    (wanted.to === null || publishDate <= wanted.to) &&
    (wanted.categories.length === 0 || wanted.categories.includes(category.code))
  );
}

function findArticle(world: World, id: string | number) {
  // The id is text when it comes from a path and a number when it comes with a like, so both sides
  // are compared as text.
  const found = articles(world).find(({ articleId }) => String(articleId) === String(id));
  if (found) return found;
  throw refused({ resultInfo: 'Новость не найдена', warnings: ['Такой новости нет'] }, 404);
}

const seenBy = ({ likedBy, ...article }: Article, { userId }: Seller) => ({
  ...article,
  likesNum: likedBy.size,
  userLike: likedBy.has(userId),
});

function summaryFor(article: Article, seller: Seller) {
  // The three long parts are named only to leave them out of what lists show.
  const { content: _, tags: __, attachments: ___, ...summary } = seenBy(article, seller);
  return summary;
}

export const newsCalls = [
  call('GET /kordealer/secured/cms/categories', signedIn, {}, () => done(CATEGORIES)),
  call(
    'POST /kordealer/secured/cms/articles/',
    signedIn,
    { query: record({ page: textLike(/^\d+$/, 'a page number') }), body: filterParams },
    ({ query, body, caller, world }) => {
      // Pages count from 0: page 2 starts at article 20 and ends with 29. A page past the end is
      // empty.
      const first = Number(query.page) * PAGE_SIZE;
      const content = articles(world)
        .filter((article) => fits(article, body))
        .slice(first, first + PAGE_SIZE)
        .map((article) => summaryFor(article, caller.seller));
      return done({ content });
    },
  ),
  call('GET /kordealer/secured/cms/article/:id', signedIn, {}, ({ path, caller, world }) =>
    done(seenBy(findArticle(world, path.id), caller.seller)),
  ),
  call(
    'POST /kordealer/secured/cms/articles/:id/adjacent',
    signedIn,
    { body: record({ adjNumber: number }) },
    ({ path, body, caller, world }) => {
      // Those published around it, and so the article itself too.
      const first = Math.max(articles(world).indexOf(findArticle(world, path.id)) - 1, 0);
      // With adjNumber 3, an article at index 5 gives 4, 5 and 6. The first article has none
      // before it, so it gives 0, 1 and 2.
      const around = articles(world).slice(first, first + body.adjNumber);
      return done(around.map((article) => summaryFor(article, caller.seller)));
    },
  ),
  call(
    'POST /kordealer/secured/cms/like',
    signedIn,
    { body: record({ userLike: flag, articleId: number }) },
    ({ body, caller, world }) => {
      const { likedBy } = findArticle(world, body.articleId);
      // In a set, a repeated like counts once, and taking back a like that was never given changes
      // nothing.
      if (body.userLike) likedBy.add(caller.seller.userId);
      else likedBy.delete(caller.seller.userId);
      return done();
    },
  ),
];
