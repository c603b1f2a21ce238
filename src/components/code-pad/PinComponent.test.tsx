/*
 * Presses the pad's keys on fake timers and checks when, and how often, it reports a full code. A
 * small screen component holds the code, because the pad itself keeps none.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PinComponent } from './PinComponent';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const press = (...keys: string[]) => {
  for (const key of keys) fireEvent.press(screen.getByText(key));
};

interface CodeScreenProps {
  onCompleted: (code: string) => void;
  onDeleted: () => void;
}

/**
 * Adds each digit to the code of its last render, not through an updater, so two digits told
 * within one render would lose the first.
 */
function CodeScreen({ onCompleted, onDeleted }: CodeScreenProps) {
  const [code, setCode] = useState('');
  return (
    <PinComponent
      code={code}
      onDeleteButtonPress={onDeleted}
      onNumButtonPress={(digit) => setCode(code + digit)}
      pinInputCompletedAction={() => onCompleted(code)}
    />
  );
}

test('the fourth digit completes the code a moment later, once and with all its digits', () => {
  const completed = jest.fn();
  const deleted = jest.fn();
  render(<CodeScreen onCompleted={completed} onDeleted={deleted} />);
  press('1', '2', '3', '4');
  // One millisecond before completion: the extra digit must be dropped, while the delete key is
  // still reported.
  later(249);
  press('5');
  fireEvent.press(screen.getByLabelText('Удалить'));
  expect(deleted).toHaveBeenCalledTimes(1);
  expect(completed).not.toHaveBeenCalled();
  later(1);
  expect(completed.mock.calls).toEqual([['1234']]);

  // The code already has four digits, so this one makes it five long and must not complete it
  // again.
  press('5');
  later(1000);
  expect(completed).toHaveBeenCalledTimes(1);
});

test('digits that a busy phone hands over at once all count', () => {
  const completed = jest.fn();
  render(<CodeScreen onCompleted={completed} onDeleted={jest.fn()} />);
  // The outer `act` holds back renders, so all four keys are waiting in the pad before the first
  // is told.
  act(() => press('1', '2', '3', '4'));
  later(250);
  expect(completed.mock.calls).toEqual([['1234']]);
});

test('a pad that has closed completes nothing', () => {
  const completed = jest.fn();
  const { unmount } = render(
    <PinComponent
      code="123"
      onDeleteButtonPress={jest.fn()}
      onNumButtonPress={jest.fn()}
      pinInputCompletedAction={completed}
    />,
  );
  // The fixed code has three digits, so this single press starts the completion timer that
  // unmounting must clear.
  press('4');
  unmount();
  later(1000);
  expect(completed).not.toHaveBeenCalled();
});
