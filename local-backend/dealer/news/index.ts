/*
 * Answers the portal's news calls: the filtered list, the neighbours of one article, the filters
 * with their values, one article in full, and a unit by its kind and id. The articles are read
 * through articles(world), and the two list calls narrow them by the same filter entries in
 * filtered before listItemOf shapes the answer. Units come from the fixed UNITS table, which gives
 * both the values of the region filters and the audience shown with an article. An unknown id or
 * filter key ends in a 404 refusal.
 */
import { call } from '../../core/call';
import { optional, record, text } from '../../core/shapes';
import { memory, now, type World } from '../../core/world';
import { refusal, signedIn } from '../doors';
import { contains, count, type FilterEntry, filtersOf, pageOf, passes } from '../lists';
import { CATEGORIES, startingArticles } from './startingArticles';
import { UNITS } from './units';

const PAGE_SIZE = 10;

const articles = memory((world) => startingArticles(now(world)));

type Article = ReturnType<typeof startingArticles>[number];

const filters = filtersOf({
  category: 'multiSelect',
  publishDate: 'dateRange',
  macroRegion: 'multiSelect',
  region: 'multiSelect',
  tag: 'select',
});

/**
 * Stands in for the units of an article that names none, so a region filter compares such an
 * article with every unit id and not with an empty list.
 */
const EVERYWHERE = UNITS.map(({ id }) => id);

/**
 * Both region filters look at the same units list, since an article keeps its macro-regions and
 * regions together. Tags are stored as one text, so 'бонусы,план' is split into two values before
 * it is compared.
 */
const filtered = (world: World, entries: FilterEntry[]) =>
  articles(world).filter(({ category, publishDate, tags, units = EVERYWHERE }) =>
    passes(entries, {
      category,
      publishDate,
      macroRegion: units,
      region: units,
      tag: tags?.split(','),
    }),
  );

/**
 * The stored date has no time, so a fixed 09:00 is added. A missing header image becomes null,
 * which keeps the field in the JSON.
 */
const listItemOf = ({ id, title, description, category, ...article }: Article) => ({
  id,
  title,
  description,
  category: { code: category, title: CATEGORIES[category] },
  headerImageUid: article.headerImageUid ?? null,
  publishDate: `${article.publishDate}T09:00:00`,
  userLike: false,
});

/**
 * The id from the path is text, so the numeric id is turned into text for the comparison.
 */
function articleById(world: World, id: string) {
  const article = articles(world).find((one) => String(one.id) === id);
  if (!article) throw refusal(404, 'Новость не найдена');
  return article;
}

/**
 * The other filter entries narrow the units by their parent: regions 16 and 63 lie under
 * macro-region 1, and 54 under 2.
 */
function valuesOf(key: string, others: FilterEntry[]) {
  if (key === 'category') {
    return Object.entries(CATEGORIES).map(([value, name]) => ({ name, value }));
  }
  // A key outside these two, such as publishDate, gives undefined here and so the 404 below.
  const kind = { macroRegion: 'MACRO_REGION', region: 'REGION' }[key];
  if (!kind) throw refusal(404, 'У этого фильтра нет списка значений');
  return UNITS.filter(
    ({ subunitDataType, parent }) =>
      subunitDataType === kind && passes(others, { macroRegion: parent }),
  ).map(({ id, name }) => ({ name, value: id }));
}

export const newsCalls = [
  call(
    'POST /gw/secured/cms/articles',
    signedIn,
    { body: filters, query: record({ page: count, searchString: optional(text) }) },
    ({ body, query, world }) => {
      // The line break keeps the end of the title and the start of the description from reading as
      // one phrase.
      const found = filtered(world, body).filter(({ title, description }) =>
        contains(`${title}\n${description}`, query.searchString),
      );
      return pageOf(found.map(listItemOf), query.page, PAGE_SIZE);
    },
  ),

  call(
    'POST /gw/secured/cms/articles/:id/adjacent',
    signedIn,
    { body: filters, query: record({ adjNumber: count }) },
    ({ path, body, query, world }) => {
      // The article is left out by object identity, which needs articles(world) to hand back the
      // same objects each time. Nearness is the distance between ids: for 905, both 904 and 906
      // are at 1, and the stable sort keeps the one that is earlier in the list first.
      const own = articleById(world, path.id);
      return filtered(world, body)
        .filter((article) => article !== own)
        .sort((one, other) => Math.abs(one.id - own.id) - Math.abs(other.id - own.id))
        .slice(0, query.adjNumber)
        .map(listItemOf);
    },
  ),

  call('GET /gw/secured/cms/article/search-filters', signedIn, {}, ({ world }) => [
    { filterKey: 'category', title: 'Категория', type: 'multiSelect' },
    {
      filterKey: 'publishDate',
      title: 'Дата публикации',
      type: 'dateRange',
      defaultFilterValue: {
        from: articles(world).at(-1)?.publishDate,
        to: articles(world)[0]?.publishDate,
      },
    },
    { filterKey: 'macroRegion', title: 'Макрорегион', type: 'multiSelect' },
    { filterKey: 'region', title: 'Регион', type: 'multiSelect' },
  ]),
  call(
    'POST /gw/secured/cms/article/search-filters/:key/data',
    signedIn,
    { body: filters },
    ({ path, body }) => valuesOf(path.key, body),
  ),

  call('GET /gw/secured/cms/article/:id', signedIn, {}, ({ path, world }) => {
    const article = articleById(world, path.id);
    const units = UNITS.filter(({ id }) => article.units?.includes(id));
    // The set drops repeated kinds: units 2 and 54 with the area DEALER give MACRO_REGION, REGION
    // and DEALER.
    const kinds = new Set([...units.map((unit) => unit.subunitDataType), ...(article.areas ?? [])]);
    return {
      ...listItemOf(article),
      content: article.content,
      tags: article.tags ?? null,
      attachments: article.attachments ?? [],
      displayAreas: [...kinds].map((subunitType) => ({ subunitType })),
      displayAreaFilters: units.map((unit) => ({
        subunitId: unit.id,
        subunitType: unit.subunitDataType,
      })),
    };
  }),

  call('GET /gw/secured/subunit/subunit/search/:kind/id/:id', signedIn, {}, ({ path }) => {
    // Kind and id must both match, so id 16 is found as a REGION but not as a DEALER.
    const unit = UNITS.find(
      ({ id, subunitDataType }) => subunitDataType === path.kind && String(id) === path.id,
    );
    if (!unit) throw refusal(404, 'Подразделение не найдено');
    return unit;
  }),
];
