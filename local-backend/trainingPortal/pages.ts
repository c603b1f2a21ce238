/*
 * Answers the portal's one address with a sign-in form, the list of courses, one course, or the
 * result of signing out. The caller is looked up from the cookies before the handler runs and may
 * be missing, in which case the form is shown. Signing out clears the session on the account
 * itself, so later requests by that account get the form too.
 */
import { call } from '../core/call';
import { html, htmlPage } from '../core/htmlPage';
import { oneOf, optional, record } from '../core/shapes';
import type { World } from '../core/world';
import { plain } from '../seller/doors';
import { accountOfCookies } from './accounts';

const COURSES = {
  sim: { title: 'Первая продажа', lesson: 'Сверь данные паспорта вместе с клиентом.' },
  mnp: { title: 'Перенос номера', lesson: 'Предупреди: до переноса работает временный номер.' },
};

/** No script may send a "Cookie" header, so the browser version sends it under a second name. */
function visitor(headers: Headers, world: World) {
  plain(headers);
  // Only a missing header is passed over: an `x-cookie` that is sent but empty still wins over
  // `cookie`.
  const sent = headers.get('x-cookie') ?? headers.get('cookie') ?? '';
  // A value may stand in quotes.
  const cookie = (name: string) =>
    new RegExp(`(?:^|; )${name}="?([^";]*)"?(?:;|$)`).exec(sent)?.[1];
  return accountOfCookies(world, cookie('SessionID'), cookie('access_token'));
}

const signInForm = () =>
  htmlPage(
    'Вход на портал',
    html`<label>Логин <input disabled /></label>
      <label>Пароль <input type="password" disabled /></label>
      <p>Напомнить логин или пароль можно в приложении: только оно входит на локальный портал.</p>`,
  );

/**
 * The ids repeat the keys of `COURSES`, so that the lookup below finds a course for each id let
 * through; a new course has to be added in both places.
 */
const page = record({ mode: oneOf('home', 'course', 'exit'), id: optional(oneOf('sim', 'mnp')) });

export const portalPages = [
  call('GET /view_doc.html', visitor, { query: page }, ({ caller: account, query }) => {
    // This has to come before the check of the session: with the session cleared, the next line
    // answers the same request with the form.
    if (account && query.mode === 'exit') account.session = undefined;
    if (!account?.session) return signInForm();
    // The id alone decides, whatever the mode: `mode=home&id=sim` shows the course as well.
    if (query.id) {
      const { title, lesson } = COURSES[query.id];
      return htmlPage(title, html`<p>${lesson}</p>`);
    }
    const links = Object.entries(COURSES).map(
      ([id, { title }]) => html`<p><a href="view_doc.html?mode=course&id=${id}">${title}</a></p>`,
    );
    return htmlPage(
      'Мои курсы',
      html`<p>Локальный портал, учетная запись ${account.login}</p>
        ${links}
        <p><a href="view_doc.html?mode=exit">Выйти с портала</a></p>`,
    );
  }),
];
