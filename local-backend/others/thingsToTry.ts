/*
 * Gathers the sections that other modules describe next to their data and draws them as one page,
 * with a list of links above or beside them. The sections come in one array, which fixes the order
 * both of the links and of the content. A new section needs an import and a place in that array;
 * its link, heading and table of values follow from its own fields.
 */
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

/**
 * A click selects a whole value through "user-select: all" on dt. From 1100px on, the body keeps
 * 300px free on its left, and the links, fixed and 270px wide, are pulled into that space by the
 * negative margin, which leaves a gap of 30px. Change the 300px in both places together.
 */
const STYLE = `
  body { font: 15px/1.45 system-ui, sans-serif; color: #1f2229; max-width: 820px; margin: 32px auto; padding: 0 16px }
  a { color: #0a6ebd; overflow-wrap: anywhere }
  nav { columns: 240px }
  nav a { display: block; padding: 3px 0; text-decoration: none }
  h2 { margin: 40px 0 8px }
  dl div { display: flex; flex-wrap: wrap; gap: 0 16px; padding: 6px 0; border-top: 1px solid #e9eaef }
  dt { flex: 0 0 240px; font: 600 14px/22px ui-monospace, monospace; user-select: all; cursor: pointer }
  dd { flex: 1 1 280px; margin: 0 }
  @media (min-width: 1100px) {
    body { padding-left: 300px }
    nav { position: fixed; inset: 32px auto 0; width: 270px; margin-left: -300px; columns: auto; overflow-y: auto }
  }
`;

/**
 * "Home internet" becomes "home-internet". The links and the headings both get their anchor here,
 * so they agree as long as no two titles come out the same. Letters outside the Latin alphabet
 * count as separators.
 */
const anchorOf = (title: string) => title.toLowerCase().replace(/\W+/g, '-');

/**
 * The paragraphs for the explanation and the link are built only for sections that have them; the
 * list of things is expected in each.
 */
const drawn = ({ title, how, link, things }: ToTry) =>
  html`<h2 id="${anchorOf(title)}">${title}</h2>
    ${how && html`<p>${how}</p>`}
    ${link && html`<p><a href="${link}" target="_blank">${link}</a></p>`}
    <dl>${things.map(([what, about]) => html`<div><dt>${what}</dt><dd>${about}</dd></div>`)}</dl>`;

const content = () =>
  html`<p>
      <a href="/" target="_blank">Open the app</a> beside this page. A click selects a value for
      copying. A mouse drags strips and the KPI table sideways, and the browser’s Back is the phone’s back key.
    </p>
    <nav>${SECTIONS.map(({ title }) => html`<a href="#${anchorOf(title)}">${title}</a>`)}</nav>
    ${SECTIONS.map(drawn)}`;

/** One page with all that can be typed into the app, made of the same data that the services use. */
export const thingsToTry: Service = {
  addresses: ['/try'],
  isHidden: true,
  refusal: (_status, reason) => ({ message: reason }),
  calls: [call('GET /', anybody, {}, () => htmlPage('Things to try', content(), STYLE))],
};
