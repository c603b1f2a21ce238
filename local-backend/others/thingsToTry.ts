import { clientStepsToTry } from '../addressSuggestions/toTry';
import { call } from '../core/call';
import { anybody } from '../core/headers';
import { html, htmlPage } from '../core/htmlPage';
import type { Service } from '../core/service';
import type { ToTry } from '../core/toTry';
import { kpiToTry } from '../dealer/kpi/dashboard';
import { dealerNewsToTry } from '../dealer/news/startingArticles';
import { reportsToTry } from '../dealer/reports';
import { tasksToTry } from '../dealer/tasks/startingTasks';
import { chatToTry } from '../helpDesk/conversations';
import { homeInternetToTry } from '../homeInternet/toTry';
import { partnerBroadbandToTry } from '../partnerBroadband/toTry';
import { dealersToTry, outletsToTry, sellersToTry } from '../people/toTry';
import { businessToTry } from '../seller/business';
import { newNumbersToTry } from '../seller/newNumbersToTry';
import { newsToTry } from '../seller/newsArticles';
import { transferToTry } from '../seller/numberTransfer';
import { cardsToTry } from '../seller/simCards';
import { ordersToTry } from '../seller/startingOrders';
import { portalToTry } from '../trainingPortal/accounts';
import { shiftsToTry } from '../workforce/plans';

/** In the order in which a newcomer meets them. */
const SECTIONS: ToTry[] = [
  sellersToTry,
  outletsToTry,
  // The sale
  cardsToTry,
  transferToTry,
  newNumbersToTry,
  businessToTry,
  clientStepsToTry,

  // The seller's other work
  ordersToTry,
  newsToTry,
  chatToTry,
  portalToTry,
  homeInternetToTry,
  partnerBroadbandToTry,
  shiftsToTry,

  // The dealer's side
  dealersToTry,
  dealerNewsToTry,
  tasksToTry,
  reportsToTry,
  kpiToTry,
];

const drawn = ({ title, how, things }: ToTry) =>
  html`<h2>${title}</h2>
    ${how && html`<p>${how}</p>`}
    <dl>${things.map(([what, about]) => html`<dt>${what}</dt><dd>${about}</dd>`)}</dl>`;

/** One page with all that can be typed into the app, made of the same data that the services use. */
export const thingsToTry: Service = {
  addresses: ['/try'],
  isHidden: true,
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('GET /', anybody, {}, () => htmlPage('Things to try', html`${SECTIONS.map(drawn)}`)),
  ],
};
