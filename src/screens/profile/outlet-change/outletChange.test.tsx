/*
 * Runs the outlet change from the form to its result screens against a played back end and the
 * app's real store. The first tests cover the check of a code. Those after them go through
 * `confirm`, which types, checks and presses the confirming button, and then judge the routes, the
 * store and the requests. The last one opens each screen by itself and follows its way back.
 * `beforeEach` brings the store to the same seller and outlet 1042, and the tests set their own
 * answers with `playBackEnd`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { hideErrorMessageAction, hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { clearUserDataAction, loadUserDataAction, setOutletCode } from '@/app/store/userSlice';
import { clearSiteIdData, setBranchesData, setSiteIdData } from '@/screens/sale/model/sellSimSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { ChangeOutletScreen } from './ChangeOutletScreen';
import { FailedChangeOutletScreen } from './FailedChangeOutletScreen';
import { SuccessfulChangeOutletScreen } from './SuccessfulChangeOutletScreen';

const CHECK = '/kordealer/secured/subunit/check/info/outletCode/';
const CHANGE = '/salesofficelimitationsservice/api/v1/ActiveSalesOffice/';
const QUESTION = 'Проверь введенные данные';
const FAILURE = 'Произошла ошибка при проверке торговой точки';

const profile = { userId: 7, phoneNumber: '9580000001', outletCode: '1042' };
// An open popup hides it.
const field = () => screen.getByLabelText('Код торговой точки', { includeHiddenElements: true });
const type = (text: string) => fireEvent.changeText(field(), text);
const pressCheck = () => fireEvent.press(screen.getByText('Изменить торговую точку'));
const app = () => store.getState().app;
const user = () => store.getState().user;

function openForm(params: object = { outletCode: '1042' }) {
  openScreen(ChangeOutletScreen, {
    params,
    above: ['MainScreen', 'PersonalAreaScreen'],
    leadsTo: ['SuccessfulChangeOutletScreen', 'FailedChangeOutletScreen'],
  });
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  store.dispatch(hidePopupAction());
  store.dispatch(clearUserDataAction());
  store.dispatch(loadUserDataAction(profile));
  store.dispatch(setOutletCode('1042'));
  store.dispatch(clearSiteIdData());
});

// A body with a `message` is a refusal even when it has an address, and the message itself is
// shown. A body that is not JSON still counts as an answer, so the question comes with an empty
// address.
test.each([
  { answer: { body: { outletAddress: 'Казань' } }, question: /2077: Казань\./ },
  { answer: { text: 'not JSON' }, question: /2077: \./ },
  { answer: { body: { message: 'Закрыта', outletAddress: 'Казань' } }, refusal: 'Закрыта' },
  { answer: { status: 500, body: { message: 'Сбой' } }, refusal: FAILURE },
  { answer: 'no answer' as const, refusal: FAILURE },
])('a check that is answered with $answer', async ({ answer, question, refusal }) => {
  const sent = playBackEnd(() => answer);
  openForm();
  // The field keeps the digits alone: 2%0/7a7 becomes 2077, the code in the one request path
  // expected below.
  type('2%0/7a7');
  pressCheck();
  // The second press comes while the first check is awaited and must not send a second request.
  pressCheck();
  await waitFor(() => expect(app().popup ?? app().errorMessage).toBeDefined());
  await waitFor(() => expect(app().errorMessage).toBe(refusal));
  expect(sent.map(({ path }) => path)).toEqual([`${CHECK}2077`]);
  expect(field().props['aria-invalid']).toBe(refusal !== undefined);
  if (question) expect(screen.getByText(question)).toBeOnTheScreen();
  else expect(screen.queryByText(QUESTION)).toBeNull();
});

test('the answer about a code that has been changed meanwhile counts no more', async () => {
  // Holds back the answers, so that the test can release them one by one: the first is about 1042,
  // the second about 2077.
  const answers: (() => void)[] = [];
  const sent = playBackEnd(async ({ path }) => {
    await new Promise<void>((resolve) => answers.push(resolve));
    return { body: { outletAddress: `address of ${path.slice(CHECK.length)}` } };
  });
  openForm();
  pressCheck();
  await waitFor(() => expect(sent).toHaveLength(1));
  type('2077');
  fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(sent).toHaveLength(2));
  // The late answer about 1042 must open no popup, for it would give the address of another outlet
  // than the one in the field.
  await act(async () => answers[0]?.());
  expect(screen.queryByText(QUESTION)).toBeNull();
  await act(async () => answers[1]?.());
  await waitFor(() => expect(screen.getByText(/2077: address of 2077/)).toBeOnTheScreen());
});

/** From the form to the press on the button that confirms. */
async function confirm(
  code: string,
  answer: { status?: number; body?: object } | 'no answer',
  active = 1042,
) {
  // The change and the question about the active outlet share a path: a POST with an id at its end
  // is the change, and a path that is a beginning of `CHANGE` is the question, answered with
  // `active`. The check's answer has no `message`, so it counts as no refusal and the popup opens.
  const sent = playBackEnd(({ path, method }) => {
    if (method === 'POST' && path.startsWith(CHANGE)) return answer;
    if (CHANGE.startsWith(path)) return { body: { salesOfficeId: active } };
    if (path.startsWith(CHECK)) return { body: { canSale: false, salesChanelId: 3 } };
    if (path === '/auth/secured/user') return { body: { ...profile, outletAddress: 'Казань' } };
    return { status: 404 };
  });
  openForm({ outletCode: '1042', fromPersonal: true });
  type(code);
  pressCheck();
  fireEvent.press(await screen.findByText('Подтвердить изменения'));
  return sent;
}

test('all that depends on the outlet follows the change', async () => {
  store.dispatch(setBranchesData([{ id: 501 }]));
  store.dispatch(setSiteIdData({ type: 'eSim', branchId: 501, siteId: 'old' }));
  const sent = await confirm('0002077', { body: { salesOfficeId: 2077 } });
  await waitFor(() => expect(whereabouts().routes).toContain('SuccessfulChangeOutletScreen'));
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', 'PersonalAreaScreen', 'SuccessfulChangeOutletScreen'],
    params: { fromPersonal: true },
  });
  // The back end gets 2077 without the zeros, while the store and the request for branches keep
  // 0002077 as typed.
  expect(sent.find(({ method }) => method === 'POST')?.path).toBe(`${CHANGE}2077`);
  await waitFor(() => expect(user().userProfile.outletAddress).toBe('Казань'));
  await waitFor(() => expect(app().isLoading).toBe(false));
  expect(user()).toMatchObject({ canSale: false, salesChannelId: 3 });
  expect(user().userProfile.outletCode).toBe('0002077');
  expect(store.getState().sellSim).toMatchObject({ branchesData: [], siteIdData: { eSim: {} } });
  expect(sent.map(({ path }) => path)).toContain('/dealerinfoservice/api/v1/Branches/0002077');
});

// The back end's own message goes before the fixed text for 409, and a status of 500 brings no
// text. Without an answer the app asks which outlet is active; 1042 is not 2077, so the change
// counts as failed.
test.each([
  { answer: { status: 409, body: { message: 'Три раза' } }, errorText: 'Три раза' },
  { answer: { status: 409 }, errorText: 'Изменение торговых точек ограничено' },
  { answer: { status: 403, body: { message: 'Чужая' } }, errorText: 'Чужая' },
  { answer: { status: 500 }, errorText: undefined },
  { answer: 'no answer' as const, errorText: undefined },
])('a change that is answered with $answer changes nothing', async ({ answer, errorText }) => {
  await confirm('2077', answer);
  await waitFor(() => expect(whereabouts().routes).toContain('FailedChangeOutletScreen'));
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', 'PersonalAreaScreen', 'FailedChangeOutletScreen'],
    params: { fromPersonal: true, errorText },
  });
  expect(app()).toMatchObject({ isLoading: false, popup: undefined, errorMessage: undefined });
  expect(user().userProfile).toEqual(profile);
});

test.each(['no answer' as const, { status: 504 }])(
  'a change that was answered with %j is done when the back end names the new outlet',
  async (answer) => {
    // Here the active outlet is 2077, equal to 02077 without its zero, so the change is taken as
    // done although its answer was lost or timed out.
    await confirm('02077', answer, 2077);
    await waitFor(() => expect(whereabouts().routes).toContain('SuccessfulChangeOutletScreen'));
    expect(user().userProfile.outletCode).toBe('02077');
    expect(app().errorMessage).toBeUndefined();
  },
);

// Nothing is left of 000 once its zeros are cut off, and the other seller has no `userId`. In both
// cases the check is sent but no change follows, and the popup stays open.
test.each([
  { what: 'no number', code: '000', known: profile },
  { what: 'an unknown seller', code: '2077', known: {} },
])('nothing is changed for $what', async ({ code, known }) => {
  store.dispatch(loadUserDataAction(known));
  const sent = await confirm(code, {});
  await act(async () => {});
  expect(sent.map(({ method }) => method)).toEqual(['GET']);
  expect(screen.getByText(QUESTION)).toBeOnTheScreen();
});

const SETTINGS = ['MainScreen', 'PersonalAreaScreen'];

test.each([
  { Screen: ChangeOutletScreen, button: 'Отменить' },
  { Screen: SuccessfulChangeOutletScreen, button: 'Готово', event: 'store_name_done' },
  { Screen: FailedChangeOutletScreen, button: 'Завершить', event: 'store_name_stop' },
])('"$button" leads back to where the change was opened', ({ Screen, button, event }) => {
  const { reports } = phone('analytics');
  reports.length = 0;
  const params = { outletCode: '', fromPersonal: true };
  const { unmount } = openScreen(Screen, { params, above: SETTINGS });
  fireEvent.press(screen.getByText(button));
  expect(whereabouts().routes).toEqual(SETTINGS);
  const isNew = Screen === SuccessfulChangeOutletScreen;
  // After a success the screen beneath gets a param; the other two screens leave its params
  // undefined.
  expect(whereabouts().params).toEqual(isNew ? { outletChangedAt: expect.any(Number) } : undefined);
  if (event) expect(JSON.stringify(reports)).toContain(event);
  unmount();

  openScreen(Screen, { params: { outletCode: '' }, above: ['MainScreen'] });
  fireEvent.press(screen.getByText(button));
  expect(whereabouts().routes).toEqual(['MainScreen']);
});
