/*
 * Drives the seller application form from typed text to the resulting screen, with a played back
 * end in place of the real one. One group of cases shows that a faulty form sends nothing, another
 * maps each kind of answer to a route and a banner, and the last ones cover the consent document
 * and the way out of the two end screens. The store is shared by the tests, so the banner is
 * cleared before each of them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { DocumentScreen } from '../policy/DocumentScreen';
import { ApplicationSendingFailedScreen } from './ApplicationSendingFailedScreen';
import { ApplicationSentScreen } from './ApplicationSentScreen';
import { BecomeSellerScreen } from './BecomeSellerScreen';

/**
 * Passes the checks as it stands; a case overrides just the field it is about. The empty comment
 * is allowed, because a comment is faulty only when too long.
 */
const good = { fullName: 'Римская-Корсакова Анна', email: 'anna@kumra.example', comment: '' };
const INCOMPLETE = 'Добавь обязательную информацию';
const WRONG_EMAIL = 'Недействительный формат email';

const field = (name: string) => screen.getByLabelText(name);
const isRed = (name: string) => field(name).props['aria-invalid'];
const banner = () => store.getState().app.errorMessage;

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
});

/** Fills the form and presses the button. */
function apply(application: typeof good) {
  // The sign-in lies beneath the form, so a refused application shows both routes, while a reset
  // to an end screen leaves one.
  openScreen(BecomeSellerScreen, {
    name: 'BecomeSeller',
    above: ['Authorization'],
    leadsTo: ['ApplicationSent', 'ApplicationSendingFailed', 'Document'],
  });
  fireEvent.changeText(field('Фамилия, имя и отчество'), application.fullName);
  fireEvent.changeText(field('Email'), application.email);
  fireEvent.changeText(field('Комментарий'), application.comment);
  fireEvent.press(screen.getByText('Отправить заявку'));
}

// In `red` the order is name, email, comment. 513 letters are one more than the 512 allowed. A
// case without `message` expects no banner at all, since the comparison is then with undefined.
test.each([
  { fault: { fullName: '' }, red: [true, false, false], message: INCOMPLETE },
  { fault: { fullName: '  ' }, red: [true, false, false], message: INCOMPLETE },
  { fault: { fullName: 'А-Б-В' }, red: [true, false, false] },
  { fault: { email: '' }, red: [false, true, false], message: INCOMPLETE },
  { fault: { email: 'a  b@kumra.example' }, red: [false, true, false], note: WRONG_EMAIL },
  { fault: { comment: 'я'.repeat(513) }, red: [false, false, true] },
])('an application with $fault is not sent', async ({ fault, red, message, note }) => {
  const sent = playBackEnd(() => ({}));
  apply({ ...good, ...fault });
  expect(['Фамилия, имя и отчество', 'Email', 'Комментарий'].map(isRed)).toEqual(red);
  expect(banner()).toBe(message);
  expect(screen.queryByText(WRONG_EMAIL) !== null).toBe(note !== undefined);
  expect(store.getState().app.isLoading).toBe(false);
  // `sent` collects the requests, so an empty list proves that the form was stopped before the
  // back end.
  expect(sent).toEqual([]);
});

// A refusal with a resultInfo keeps the form open for correction, whether it comes as status 422
// or as resultType ERROR. Without such a text the form gives way to the failure screen.
test.each([
  { answer: { body: { resultInfo: 'Жди звонка' } }, routes: ['ApplicationSent'] },
  {
    answer: { status: 422, body: { resultInfo: 'Заявка уже есть' } },
    routes: ['Authorization', 'BecomeSeller'],
    message: 'Заявка уже есть',
  },
  {
    answer: { body: { resultType: 'ERROR', resultInfo: 'Заявка уже есть' } },
    routes: ['Authorization', 'BecomeSeller'],
    message: 'Заявка уже есть',
  },
  { answer: { status: 500 }, routes: ['ApplicationSendingFailed'] },
  { answer: 'no answer' as const, routes: ['ApplicationSendingFailed'] },
])('an application answered with $answer leads to $routes', async (outcome) => {
  const sent = playBackEnd(() => outcome.answer);
  const application = { ...good, comment: 'я'.repeat(512) };
  apply(application);
  // The request is awaited first: the loader flag is false before the sending as well as after it,
  // so alone it would prove little.
  await waitFor(() => expect(sent).toHaveLength(1));
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  expect(sent[0]).toMatchObject({ path: '/auth/public/auth/proposals', body: application });
  expect(whereabouts().routes).toEqual(outcome.routes);
  expect(banner()).toBe(outcome.message);
  if (outcome.routes[0] === 'ApplicationSent') {
    expect(whereabouts().params).toEqual({ description: 'Жди звонка' });
  }
});

test('what the applicant agrees to can be read', () => {
  // The missing name keeps the form in place, and the consent can still be opened from there.
  apply({ ...good, fullName: '' });
  fireEvent.press(screen.getByText(/согласие на обработку персональных данных/));
  expect(whereabouts()).toEqual({
    routes: ['Authorization', 'BecomeSeller', 'Document'],
    params: { mainTitle: 'Согласие на обработку данных' },
  });
  // Opened with the very params the link passed on, which proves that the title is enough to find
  // the document.
  openScreen(DocumentScreen, { params: whereabouts().params });
  expect(screen.getByText('Согласие на обработку данных')).toBeOnTheScreen();
  expect(screen.getByText(/^8\. Заключительные положения/)).toBeOnTheScreen();
});

test.each([
  { Screen: ApplicationSentScreen, text: 'Жди звонка', button: 'Ясно, жду' },
  { Screen: ApplicationSendingFailedScreen, text: /технический сбой/, button: 'Закрыть' },
])('"$button" leads back to the sign-in', ({ Screen, text, button }) => {
  openScreen(Screen, { params: { description: 'Жди звонка' }, leadsTo: ['Authorization'] });
  expect(screen.getByText(text)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(button));
  expect(whereabouts().routes).toEqual(['Authorization']);
});
