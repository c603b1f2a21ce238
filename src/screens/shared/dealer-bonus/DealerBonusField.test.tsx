/*
 * Checks that `DealerBonusField` ignores an answer that comes too late. The played back end holds
 * a request until the test releases it by its number, so answers can arrive in another order than
 * the numbers were typed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { DealerBonusField } from './DealerBonusField';

const WARNING = /^Это не номер Kumra/;

test('the warning belongs to the number that was typed last', async () => {
  // Keyed by the last ten characters of the path, where the number stands. The nine-digit entry is
  // too short to be checked, so it gets no key.
  const answers: Record<string, (isKumra: boolean) => void> = {};
  playBackEnd(async ({ path }) => {
    const isKumra = await new Promise((answer) => {
      answers[path.slice(-10)] = answer;
    });
    return { body: { resultBody: isKumra } };
  });
  const change = jest.fn();
  render(
    <Provider store={store}>
      <DealerBonusField fieldType="input" onChangeBonusPhoneNumber={change} />
    </Provider>,
  );
  const field = screen.getByLabelText('Номер Kumra для бонусов');
  for (const number of ['916123456', '9161234567', '9580000001']) {
    await act(async () => fireEvent.changeText(field, number));
  }
  expect(change.mock.calls.flat()).toEqual(['916123456', '9161234567', '9580000001']);
  await act(async () => answers['9580000001']?.(true));
  // This refusal is for a number no longer in the field, so it must raise no warning.
  await act(async () => answers['9161234567']?.(false));
  expect(screen.queryByText(WARNING)).toBeNull();

  await act(async () => fireEvent.changeText(field, '9161234567'));
  await act(async () => answers['9161234567']?.(false));
  expect(screen.getByText(WARNING)).toBeOnTheScreen();
});
