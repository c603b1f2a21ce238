/*
 * Serves the page about bonuses that the first of the info blocks links to. The block's link
 * starts with the placeholder for the back end's address and ends in "user=", so that an id
 * appended to it, say 17, arrives as the query parameter "user". The page shows that id, or says
 * that the user is unknown when none came, and then lists the rules.
 */
import { call } from '../core/call';
import { anybody } from '../core/headers';
import { html, htmlPage } from '../core/htmlPage';
import type { Service } from '../core/service';
import { optional, record, text } from '../core/shapes';
import { BACK_END } from './remoteConfig';

/** The home screen's info blocks for people who try the app: few, so that the tiles stay in sight. */
export const infoBlocksToTry = [
  {
    infoBlockButtonText: 'Как начисляются бонусы',
    linkForWebview: `${BACK_END}/info-pages/bonuses?user=`,
    infoBlockPageTitle: 'Бонусы',
    appendUserIdToUrl: true,
  },
  {
    infoBlockButtonText: 'Новый тариф «Больше интернета»',
    color: '#ffe9b8',
    disableIcon: true,
    articleId: '1',
  },
];

/**
 * Pairs of a heading and its text, shown in this order. The page maps over them, so a new rule
 * needs only a new pair here.
 */
const RULES = [
  ['За что', 'Бонусы начисляются за каждую SIM-карту, перенос номера и домашний интернет.'],
  ['Когда', 'Бонус приходит, когда клиент впервые пополнил баланс, обычно в течение трех дней.'],
  ['Сколько', 'Размер бонуса зависит от тарифа. Самые большие действуют до конца месяца.'],
  ['Перенос номера', 'Бонус придет после того, как номер перейдет в Kumra, а не в день заявки.'],
  ['Домашний интернет', 'Бонус придет, когда мастер подключит клиента и тот подпишет акт.'],
  ['Возврат', 'Если клиент расторг договор в первый месяц, бонус за него списывается.'],
  ['Где смотреть', 'Сумма за день появляется на следующее утро, за месяц – первого числа.'],
  ['Если не пришел', 'Подожди неделю и напиши в поддержку: укажи номер клиента и день продажи.'],
];

/** Pages that the app shows inside its own frame. */
export const infoPages: Service = {
  addresses: ['/info-pages'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('GET /bonuses', anybody, { query: record({ user: optional(text) }) }, ({ query }) =>
      htmlPage(
        'Бонусы продавца',
        html`<p>${query.user ? `Твой номер пользователя: ${query.user}` : 'Пользователь неизвестен'}</p>
          ${RULES.map(([title, rule]) => html`<h2>${title}</h2><p>${rule}</p>`)}`,
      ),
    ),
  ],
};
