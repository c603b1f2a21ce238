/*
 * Builds the news a world starts with and the files its articles point to. startingArticles puts
 * the hand-written examples first, all dated with the present day, and then weekly ones made by
 * earlier, going back from the last day of the previous month. Ids and dates are given only after
 * the two lists are joined, so the newest article has the lowest id, 901. The result depends on
 * the time passed in and on the time zone of the process.
 */
import { format } from 'date-fns/format';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subDays } from 'date-fns/subDays';
import type { ToTry } from '../../core/toTry';
import { textFile } from '../files';
import { drawnFile } from '../pictures';

export const CATEGORIES = {
  IMPORTANT: 'Важное',
  MOT_PROGRAM: 'Мотивация',
  PROMOTION: 'Акции',
  SALON: 'Салоны',
};

/**
 * An article without its id and publishDate, which startingArticles adds from its place in the
 * list.
 */
interface Example {
  title: string;
  description: string;
  category: keyof typeof CATEGORIES;
  content: string | null;
  /**
   * Several tags are joined by commas without spaces, because the news filter splits the text at
   * each comma.
   */
  tags?: string;
  headerImageUid?: string;
  attachments?: string[];
  /** The ids of the units for which it is meant. */
  units?: number[];
  /** Kinds of units, for all of which it is meant. */
  areas?: string[];
}

/**
 * The name serves as the file's uuid, which is what an article holds in headerImageUid.
 */
const banner = (name: string, color: string) =>
  drawnFile(
    'cms',
    name,
    { width: 1080, height: 540, color },
    '<circle cx="880" cy="120" r="300" opacity=".25"/><circle cx="260" cy="500" r="200" opacity=".4"/>',
  );

/**
 * The names here are repeated in headerImageUid and attachments of the examples, so a file must be
 * renamed in both places.
 */
export const articleFiles = [
  banner('banner-bonus', '#ff6634'),
  banner('banner-salon', '#1fe7ca'),
  textFile('cms', 'bonus-terms', 'Условия программы', 'Бонус начисляется раз в квартал.\n'),
];

const THIS_MONTH: Example[] = [
  {
    title: 'Новая программа бонусов для дилеров',
    description: 'Ставки растут вместе с планом.',
    category: 'MOT_PROGRAM',
    content: `<p>С этого месяца бонус зависит от <b>выполнения плана</b>.</p>
<table cellpadding="6"><tr><td>Выполнение плана</td><td>Ставка за подключение</td><td>Ставка за перенос номера</td></tr>
<tr><td>до 100%</td><td>120 ₽</td><td>180 ₽</td></tr><tr><td>от 100%</td><td>150 ₽</td><td>240 ₽</td></tr></table>`,
    tags: 'бонусы,план',
    headerImageUid: 'banner-bonus',
    attachments: ['bonus-terms'],
    units: [1, 16, 5501, 5502, 104512, 900],
  },
  {
    title: 'Портал будет недоступен в ночь на воскресенье',
    description: 'С 02:00 до 04:00 по Москве.',
    category: 'IMPORTANT',
    content: '<p>Задачи и отчёты сохранятся.</p>',
  },
  {
    title: 'Стандарт оформления витрин в Сибири',
    description: 'Что меняется к сезону.',
    category: 'SALON',
    content: '<p>Новые материалы придут в салоны до конца месяца.</p>',
    tags: 'витрины',
    headerImageUid: 'banner-salon',
    units: [2, 54],
    areas: ['DEALER'],
  },
  {
    title: 'Согласование акций',
    description: 'Порядок для центральной функции.',
    category: 'PROMOTION',
    content: null,
    areas: ['CENTRAL_FUNCTION'],
  },
];

/**
 * The number alone decides what varies. Number 12 divides by 2, 3 and 4, so it gets MOT_PROGRAM,
 * both tags and units 1 and 63; number 7 gets SALON, one tag and no units.
 */
const earlier = (number: number): Example => ({
  title: `Итоги недели № ${number}`,
  description: 'Лучшие салоны и их приёмы.',
  category: number % 2 === 0 ? 'MOT_PROGRAM' : 'SALON',
  content: '<p>Лучшие салоны недели предлагали перенос номера каждому клиенту.</p>',
  tags: number % 4 === 0 ? 'итоги,бонусы' : 'итоги',
  units: number % 3 === 0 ? [1, 63] : undefined,
});

/**
 * Week 24 is the newest and falls one day before this month begins; week 1 falls 1 + 23 * 7 = 162
 * days before it. The default date range of the news filter takes its ends from the first and last
 * articles, so the order from new to old must stay.
 */
const WEEKS = 24;

/** The newest first: a few of today, then one a week for the months before this one. */
export const startingArticles = (present: number) =>
  [
    ...THIS_MONTH.map((example) => ({ example, day: new Date(present) })),
    ...Array.from({ length: WEEKS }, (_, index) => ({
      example: earlier(WEEKS - index),
      day: subDays(startOfMonth(present), 1 + index * 7),
    })),
  ].map(({ example, day }, index) => ({
    id: 901 + index,
    publishDate: format(day, 'yyyy-MM-dd'),
    ...example,
  }));

/**
 * The first text of each pair is a word to search for and has to occur in an article's title or
 * description.
 */
export const dealerNewsToTry: ToTry = {
  title: 'Dealer news',
  how: 'The tab «Новости» begins with this month; «Все время» in its filter brings half a year. Whom an article is for, only moroz@kumra.example and sokolov@kumra.example can see.',
  things: [
    ['бонусов', 'finds an article with a wide table, a file, tags and units of every kind'],
    ['Сибири', 'an article for one macro-region and all its dealers'],
  ],
};
