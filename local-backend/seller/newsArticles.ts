/*
 * Makes up a stock of news articles, the pictures and the text file they refer to, and hints for
 * finding them by search. Four articles are written out; `articles` fills the rest of its 26
 * places with generated issues and spreads each entry over shared defaults. Age in days is the
 * square of the index, so article 1 dates from now, article 5 is 16 days old and article 26 is
 * 625. Articles and files meet only through ids: a `headerImageUid` or an attachment must equal a
 * `fileUuid` that `newsFiles` returns.
 */
import { Resvg } from '@resvg/resvg-js';
import { DAY } from '../core/time';
import type { ToTry } from '../core/toTry';
import { memory, now } from '../core/world';

/**
 * The order counts, because the four are taken apart by position right after the list. `code` is
 * also half of a picture's id (TARIFFS gives `picture-TARIFFS`), so renaming one means changing
 * the `headerImageUid` of its articles too.
 */
export const CATEGORIES = [
  { code: 'TARIFFS', title: 'Тарифы', color: '#00B6F3' },
  { code: 'MOTIVATION', title: 'Мотивация', color: '#FF6634' },
  { code: 'IMPORTANT', title: 'Важное', color: '#C882FF' },
  { code: 'ADVICE', title: 'Советы', color: '#07cb5c' },
] as const;

const [TARIFFS, MOTIVATION, IMPORTANT, ADVICE] = CATEGORIES;

export interface Article {
  articleId: number;
  title: string;
  description: string;
  /**
   * Null when there is nothing to read beyond the title and the description.
   */
  content: string | null;
  category: (typeof CATEGORIES)[number];
  tags: string[];
  /**
   * Absent for an article without a picture. No IMPORTANT article here names one, and `newsFiles`
   * draws none for that category.
   */
  headerImageUid?: string;
  attachments: string[];
  publishDate: string;
  /** The ids of the sellers who like it. */
  likedBy: Set<number>;
}

/**
 * The picked fields are required because `articles` has no default for them. Whatever else is
 * given overrides a default, as `attachments: ['tariff-list']` does.
 */
type Written = Pick<Article, 'title' | 'description' | 'content' | 'category' | 'tags'> &
  Partial<Article>;

/** Tries all that an article must not be able to do; whatever works says "ВЗЛОМ". */
const HOSTILE = `<p>Обычный текст.</p>
<script>document.body.append('ВЗЛОМ')</script>
<img src="data:," alt="" onerror="document.body.append('ВЗЛОМ')">
<iframe srcdoc="<script>parent.document.body.append('ВЗЛОМ')</script>" height="20"></iframe>
<META HTTP-EQUIV="refresh" content="0; url=data:text/html;charset=utf-8,ВЗЛОМ">
<p><a href="javascript:document.body.append('ВЗЛОМ')">Скрипт</a>,
<a href="dolvenik:/callback?to=https://kumra.example">приложение</a>,
<span><template shadowrootmode="closed">
<a href="data:text/html;charset=utf-8,ВЗЛОМ">скрытая ссылка</a></template></span>
<a href="mailto:help@kumra.example">почта</a>.</p>
<form action="https://kumra.example/steal"><button>Форма</button></form>`;

/**
 * Position decides both id and age: the first entry becomes article 1, the fourth becomes article
 * 4 and is nine days old. An entry put in between shifts those after it and displaces one
 * generated issue, as the total stays 26.
 */
const WRITTEN: Written[] = [
  {
    title: 'Новая линейка тарифов',
    description: 'Больше гигабайтов за те же деньги. Рассказываем, что предложить клиенту.',
    content: `<p>С этого месяца остатки минут и гигабайтов не сгорают ни на одном тарифе.</p>
<h2>Что изменилось</h2>
<table style="width: 700px"><tr><td>Тариф</td><td>Интернет</td><td>В месяц</td></tr>
<tr><td>Старт</td><td>15 ГБ</td><td>400 ₽</td></tr>
<tr><td>Онлайн</td><td>40 ГБ</td><td>650 ₽</td></tr></table>
<p>Вопросы задавай по номеру <a href="tel:0000">0000</a>.</p>`,
    category: TARIFFS,
    tags: ['тарифы', 'продажи'],
    headerImageUid: 'picture-TARIFFS',
    attachments: ['tariff-list'],
  },
  {
    title: 'Двойной бонус за перенос номера',
    description: 'До конца месяца каждый перенос считается за два.',
    content: '<p>Бонус начисляется, когда номер заработал в нашей сети.</p>',
    category: MOTIVATION,
    tags: ['бонусы', 'продажи'],
    headerImageUid: 'picture-MOTIVATION',
  },
  {
    title: 'Технические работы в ночь на воскресенье',
    description: 'С 02:00 до 04:00 по Москве регистрация SIM-карт может занять больше времени.',
    content: null,
    category: IMPORTANT,
    tags: [],
  },
  {
    title: 'Проверка безопасности',
    description: 'В этой статье есть скрипты, форма и опасные ссылки. Работает только почта.',
    content: HOSTILE,
    category: IMPORTANT,
    tags: ['безопасность'],
  },
];

const ADVICES = [
  'Сверяй данные паспорта вместе с клиентом.',
  'Спроси, сколько интернета клиент тратит в месяц.',
  'Предложи eSIM, если телефон ее поддерживает.',
];

/**
 * Called with the numbers 5 to 26. The remainder picks the description: issue 5 gets the third
 * advice (5 % 3 = 2), issue 6 the first, while the body lists them all. Every third issue, from 6
 * to 24, has a picture, so both kinds of article occur.
 */
const issue = (number: number): Written => ({
  title: `Выпуск ${number}: советы продавцам`,
  description: ADVICES[number % ADVICES.length] ?? '',
  content: `<ul>${ADVICES.map((advice) => `<li>${advice}</li>`).join('')}</ul>`,
  category: ADVICE,
  tags: ['советы'],
  headerImageUid: number % 3 === 0 ? 'picture-ADVICE' : undefined,
});

/** Who has liked the newest article already. */
const COLLEAGUES = [1, 2, 3];

/** The newest first: today's, and ever rarer ones over two years. */
export const articles = memory((world) =>
  Array.from(
    { length: 26 },
    (_, index): Article => ({
      articleId: index + 1,
      attachments: [],
      publishDate: new Date(now(world) - index ** 2 * DAY).toISOString(),
      likedBy: new Set(index === 0 ? COLLEAGUES : []),
      ...(WRITTEN[index] ?? issue(index + 1)),
    }),
  ),
);

/**
 * A Buffer can be a view into a larger pool that Node shares between buffers. Copying it into a
 * new Uint8Array first gives an ArrayBuffer of exactly these bytes; `content.buffer` could bring
 * along foreign bytes and the wrong length.
 */
const bytesOf = (content: Buffer) => new Uint8Array(content).buffer;

/**
 * Draws the header as SVG and renders it to PNG. The drawing holds no text, so it can do without
 * loading the system's fonts.
 */
const picture = (color: string) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="540">
      <rect width="1080" height="540" fill="${color}"/>
      <circle cx="860" cy="130" r="300" fill="#fff" opacity=".25"/>
      <circle cx="180" cy="560" r="260" fill="#1f2229" opacity=".15"/>
      <path d="M460 140h120l60 60v180a20 20 0 0 1-20 20H460a20 20 0 0 1-20-20V160a20 20 0 0 1 20-20" fill="#fff"/>
      <rect x="485" y="250" width="110" height="105" rx="14" fill="${color}"/>
    </svg>`,
    { font: { loadSystemFonts: false } },
  )
    .render()
    .asPng();

/** What the file store holds for the articles. */
export const newsFiles = () => [
  ...[TARIFFS, MOTIVATION, ADVICE].map(({ code, color }) => ({
    fileUuid: `picture-${code}`,
    source: 'cms',
    filename: `${code}.png`,
    mimeType: 'image/png',
    content: bytesOf(picture(color)),
  })),
  {
    fileUuid: 'tariff-list',
    source: 'cms',
    filename: 'Памятка по тарифам.txt',
    mimeType: 'text/plain',
    content: bytesOf(Buffer.from('Старт: 15 ГБ, 400 ₽\nОнлайн: 40 ГБ, 650 ₽\n'.repeat(400))),
  },
];

export const newsToTry: ToTry = {
  title: 'News',
  how: 'Type into the search of the tab "Новости".',
  things: [
    ['тариф', 'an article with a table, a phone number, a file and tags'],
    ['выпуск', 'three pages of articles over two years'],
    ['безопасност', 'a hostile article, of which only the text and one link work'],
  ],
};
