/*
 * Drives the text field through a small form that owns the value, and looks at what the owner
 * hears and what the input shows. These differ under a mask: the owner gets digits, the input a
 * formatted text. Typing goes through type, the owner's changes through setValue, and caret moves
 * through selectionChange events, which the tests must send themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { TextInputDynamic } from './TextInputDynamic';

type FieldProps = ComponentProps<typeof TextInputDynamic>;

const PHONE = '+7 [000] [000]-[00]-[00]';
const DATE = '[00].[00].[0000]';

/**
 * Set anew by each render of Form, so it acts on the form rendered last; act applies the update
 * before the next expectation.
 */
let setValue: (value: string) => void;

/** A form that keeps what its field hands over. */
function Form({ value: first = '', onChangeText, ...props }: FieldProps) {
  const [value, keep] = useState(first);
  setValue = (next) => act(() => keep(next));
  return (
    <TextInputDynamic
      fieldTitle="Поле"
      {...props}
      onChangeText={(text) => {
        onChangeText?.(text);
        keep(text);
      }}
      value={value}
    />
  );
}

/**
 * Looks the input up at each call, so its props are those of the latest render.
 */
const input = () => screen.getByLabelText('Поле');
const type = (text: string) => fireEvent.changeText(input(), text);
const shown = () => input().props.value;

// The first row pins the order: a12 filtered is 12, and cut to one it is 1, while cutting first
// would leave only the a, then nothing.
test.each([
  {
    name: 'filters, then cuts',
    props: { regexFormat: /\d/g, maxLength: 1 },
    typed: 'a12',
    kept: '1',
  },
  { name: 'takes 0 for no limit', props: { maxLength: 0 }, typed: 'абвгд', kept: 'абвгд' },
  { name: 'hands over the digits alone', props: { mask: PHONE }, typed: '+7 999 1', kept: '9991' },
  {
    name: 'leaves a mask its length',
    props: { mask: PHONE, maxLength: 2 },
    typed: '999',
    kept: '999',
  },
])('the field $name', ({ props, typed, kept }) => {
  const onChangeText = jest.fn();
  render(<Form {...props} onChangeText={onChangeText} />);
  type(typed);
  expect(onChangeText).toHaveBeenLastCalledWith(kept);
});

// The sixth digit has no place in the mask, so the text stays 12345 and the owner is not called
// again.
test('a digit too many is no change', () => {
  const onChangeText = jest.fn();
  render(<Form mask="[00000]" onChangeText={onChangeText} />);
  type('12345');
  type('123456');
  expect(onChangeText.mock.calls).toEqual([['12345']]);
  expect(shown()).toBe('12345');
});

test('the caret stays in the middle when the platform shows another text than was typed', () => {
  render(<Form mask={PHONE} value="9991234567" />);
  const caret = { start: 11, end: 11 };
  fireEvent(input(), 'selectionChange', { nativeEvent: { selection: caret } });
  // The 3 is deleted. The remaining 999124567 closes up in the mask, and the caret goes to 9,
  // between 2 and 4, where the 3 was.
  type('+7 999 12-45-67');
  expect(input().props).toMatchObject({
    value: '+7 999 124-56-7',
    selection: { start: 9, end: 9 },
  });
  // From there the user may take it anywhere.
  fireEvent(input(), 'selectionChange', { nativeEvent: { selection: { start: 0, end: 0 } } });
  expect(input().props.selection).toBeUndefined();
});

test('a masked field keeps its text when its owner drops the value, a date gives way', () => {
  const { unmount } = render(<Form mask={PHONE} />);
  type('999');
  setValue('');
  expect(shown()).toBe('+7 999 ');
  unmount();

  render(<Form mask={DATE} />);
  type('0502');
  setValue('01.01.2000');
  expect(shown()).toBe('01.01.2000');
  // Seven digits don't fill the eight places of the date, and the shown text stays.
  setValue('0101200');
  expect(shown()).toBe('01.01.2000');
  setValue('');
  expect(shown()).toBe('');
});

test('the clear button empties a masked field', () => {
  const onChangeText = jest.fn();
  render(<Form mask={PHONE} onChangeText={onChangeText} showClear />);
  expect(screen.queryByLabelText('Очистить')).toBeNull();
  type('999');
  fireEvent.press(screen.getByLabelText('Очистить'));
  expect(onChangeText).toHaveBeenLastCalledWith('');
  expect(shown()).toBe('');
});

test('edits in the middle follow the caret that the mask set, which iOS does not report', () => {
  render(<Form mask={PHONE} value="9991234567" />);
  const report = (place: number) =>
    fireEvent(input(), 'selectionChange', {
      nativeEvent: { selection: { start: place, end: place } },
    });
  report(11);
  // The dash is deleted, and the 3 before it goes too. The caret belongs at 9, and the report of
  // 10 that follows must not move it.
  type('+7 999 12345-67');
  report(10);
  expect(input().props).toMatchObject({ value: '+7 999 124-56-7', selection: { end: 9 } });
  // Deletes the 2 before that caret; 99914567 is left, and the caret stands at 8, after the 1.
  type('+7 999 14-56-7');
  report(8);
  expect(input().props).toMatchObject({ value: '+7 999 145-67-', selection: { end: 8 } });
});
