/*
 * Drives the sign-in screen through its labels and buttons, with a scripted gateway behind it, and
 * looks at the requests sent, the store and the current route. The store outlives a single test,
 * which is why an error message is hidden before each one and why leftovers of an earlier session
 * can be planted on purpose.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getText } from '@/api/protectedStore';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { tokenOf } from '@/testing/token';
import { updateCountersAction } from '../model/dealerAppSlice';
import { isStaffAddress } from '../password/recoveryLetter';
import { DealerAuthorizationScreenContainer } from './DealerAuthorizationScreen';

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  // SetPinScreen is registered as a target, so a successful sign-in has somewhere to go.
  openScreen(DealerAuthorizationScreenContainer, { leadsTo: ['SetPinScreen'] });
});

/** By the keyboard's key, which knows no lock against a second press. */
function enterTwice() {
  fireEvent.changeText(screen.getByLabelText('Адрес email'), 'orlova@dealer.example');
  fireEvent.changeText(screen.getByLabelText('Пароль'), 'secret');
  fireEvent(screen.getByLabelText('Пароль'), 'submitEditing');
  // The second press comes while the first sign-in is still under way and must be dropped.
  fireEvent(screen.getByLabelText('Пароль'), 'submitEditing');
}

test('a sign-in is sent once, and begins with nothing of the one before', async () => {
  // Stands for the previous person's counters: the 5 tasks must be 0 after the new sign-in.
  const left = { regDealerToDoCount: 1, taskToDoCount: 5, fileUnviewedCount: 0 };
  store.dispatch(updateCountersAction(left));
  const token = tokenOf({ userId: 7, mainRoleLevel: 'MACRO_REGION' });
  // The POST is the sign-in; whatever is asked afterwards gets the list of available pages.
  const sent = playBackEnd(({ method }) => ({
    body: method === 'POST' ? { data: { result: 'SUCCESS', token } } : [{ uniqueName: 'TASK' }],
  }));
  enterTwice();
  // The pages are requested last and not awaited by the sign-in, so their arrival shows that
  // everything is through.
  await waitFor(() => expect(store.getState().dealerApp.restAvailablePages).toEqual(['TASK']));
  expect(whereabouts().routes).toEqual(['SetPinScreen']);
  // One sign-in without a token, then two requests with the new one. A second sign-in would add
  // another undefined.
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual([
    undefined,
    `Bearer ${token}`,
    `Bearer ${token}`,
  ]);
  expect(store.getState()).toMatchObject({
    dealerApp: { counters: { taskToDoCount: 0 } },
    dealerFilter: { isRelatedKpiFilters: true },
  });
});

// The first answer claims success but has no token; its greeting must not appear as an error, so
// the general message is expected. The others lack a description, a readable body or an answer.
test.each([
  { body: { data: { result: 'SUCCESS', resultDescription: 'Добро пожаловать' } } },
  { body: { data: { result: 'LOCKED' } } },
  { text: '<html>' },
  'no answer' as const,
])('%j is a failed sign-in', async (answer) => {
  playBackEnd(() => answer);
  enterTwice();
  await screen.findByText('Возникла ошибка при авторизации');
  expect(whereabouts().routes).toEqual(['Screen']);
  expect(await getText('token')).toBeUndefined();
});

test('every fifth tap on the environment changes the dealer’s gateway only', () => {
  // The button is found by either name, as its label changes with the environment.
  const tap = () => fireEvent.press(screen.getByRole('button', { name: /PROD|DEV/ }));
  // Four taps must change nothing; the fifth switches the dealer's setting and leaves configType
  // at 0.
  for (let count = 0; count < 4; count += 1) tap();
  expect(screen.queryByText('DEV')).toBeNull();
  tap();
  expect(store.getState().persist).toMatchObject({ dealerConfigType: 3, configType: 0 });
});

test('without a staff domain nobody is of the staff', () => {
  expect(isStaffAddress('orlova@dealer.example', '')).toBe(false);
});
