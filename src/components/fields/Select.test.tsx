/*
 * Checks that isDisabled stops presses on the field but not on its icon, which calls onPressIcon
 * or, without that, onPress.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Select } from './Select';

const ICON = /Icon/;

test('a disabled field still answers at its icon', () => {
  const onPress = jest.fn();
  const onPressIcon = jest.fn();
  const { rerender } = render(<Select isDisabled onPress={onPress} placeholder="Регион" />);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
  // Without onPressIcon the icon is hidden from screen readers, so the query must ask for hidden
  // elements.
  fireEvent.press(screen.getByTestId(ICON, { includeHiddenElements: true }));
  expect(onPress).toHaveBeenCalledTimes(1);

  rerender(<Select isDisabled onPress={onPress} onPressIcon={onPressIcon} placeholder="Регион" />);
  fireEvent.press(screen.getByTestId(ICON));
  expect(onPressIcon).toHaveBeenCalledTimes(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});
