/*
 * Tests the bonus number sheet on its own, with a small owner component in place of the screen.
 * The sheet is opened through the store, a number is typed and saved, and the outcome is read from
 * the `save` mock, the store's message and the requests sent. What was typed lives in the mounted
 * component, so a test can close and reopen the sheet without rendering again.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { hideErrorMessageAction, hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { DealerBonusNumberPopup } from './DealerBonusNumberPopup';

const save = jest.fn();

/**
 * Passes a chosen number back as the new initial one, as the screen does. The mock is wired during
 * rendering because `setNumber` exists only here, and `mockReset` drops the wiring between tests.
 */
function Owner({ first }: { first: string }) {
  const [number, setNumber] = useState(first);
  save.mockImplementation(setNumber);
  return <DealerBonusNumberPopup initialPhoneNumberBonus={number} onSaveHandler={save} />;
}

/**
 * Apart from `open`, so that a sheet can be shown again while the component keeps its state.
 */
const openSheet = () =>
  act(() => {
    store.dispatch(showPopupAction({ name: 'CHANGE_DEALER_BONUS_NUMBER' }));
  });
function open(first = '9580000012') {
  render(
    <Provider store={store}>
      <Owner first={first} />
    </Provider>,
  );
  openSheet();
}

const field = () => screen.getByLabelText('Номер');
const type = (digits: string) => fireEvent.changeText(field(), digits);
const press = (name: string) => fireEvent.press(screen.getByText(name));
const isSheetOpen = () => store.getState().app.popup !== undefined;

beforeEach(() => {
  save.mockReset();
  store.dispatch(hidePopupAction());
  store.dispatch(hideErrorMessageAction());
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('what was typed outlives the sheet, until a number is chosen', async () => {
  // The number is taken only when the back end calls it one of Kumra.
  playBackEnd(() => ({ body: { resultBody: { numberKumra: true } } }));
  open();
  type('958000');
  act(() => {
    store.dispatch(hidePopupAction());
  });
  expect(screen.queryByLabelText('Номер')).toBeNull();
  openSheet();
  // The six digits typed before closing, 958000, are back in their formatted shape.
  expect(field().props.value).toBe('+7 958 000-');

  type('9580000001');
  press('Сохранить');
  await waitFor(() => expect(isSheetOpen()).toBe(false));
  expect(save.mock.calls).toEqual([['9580000001']]);
  openSheet();
  press('Удалить номер');
  expect(save).toHaveBeenLastCalledWith('');
  openSheet();
  // The empty text came back through the owner, so neither the old number nor the earlier draft
  // shows up.
  expect(field().props.value).toBe('');
});

const LATER = 'Произошла ошибка, попробуй повторить позже';

// Unless a row says otherwise, one request is sent and the field is marked wrong. Nine digits, or
// ten that don't begin with 9, are stopped before any request. A failed call leaves the field
// unmarked, since it says nothing about the number.
test.each([
  { digits: '958000000', calls: 0 },
  { digits: '4950000001', calls: 0, told: 'Номер должен начинаться с +7 9' },
  { digits: '9161234567', answer: { resultBody: { numberKumra: false } }, told: LATER },
  { digits: '9161234567', answer: { resultInfo: 'Номер занят' }, told: 'Номер занят' },
  { digits: '9161234567', answer: {}, told: LATER },
  { digits: '9161234567', status: 500, told: /^Что-то пошло не так/, isWrong: false },
])('$digits answered with $answer is not taken: $told', async (example) => {
  const { digits, answer, status, calls = 1, told, isWrong = true } = example;
  const sent = playBackEnd(() => ({ status, body: answer }));
  store.dispatch(hideErrorMessageAction());
  open();
  type(digits);
  press('Сохранить');
  if (told) await waitFor(() => expect(store.getState().app.errorMessage).toMatch(told));
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  // Nine digits mark the field without a message; the other rows must have one.
  expect(store.getState().app.errorMessage === undefined).toBe(!told);
  expect(field().props['aria-invalid']).toBe(isWrong);
  expect(sent).toHaveLength(calls);
  expect(save).not.toHaveBeenCalled();
  expect(isSheetOpen()).toBe(true);
});

// No answers are set and nothing is awaited: taking the number away needs no check by the back
// end.
test('an empty field saved takes the number away', () => {
  open();
  type('');
  press('Сохранить');
  expect(save.mock.calls).toEqual([['']]);
  expect(isSheetOpen()).toBe(false);
});
