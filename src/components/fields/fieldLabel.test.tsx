/*
 * Renders controls that are no text inputs, all marked as wrong, and finds each by the exact label
 * that a screen reader gets, so the order of name, value and error counts too.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/app/store/store';
import { SelectionButton } from '../buttons/SelectionButton';
import { RadioButton } from '../controls/RadioButton';
import { DatePickerInput } from '../pickers/DatePickerInput';
import { Select } from './Select';

test('a screen reader hears of an error together with its field', () => {
  const onPress = jest.fn();
  render(
    <Provider store={store}>
      <Select isError placeholder="Регион" value="Москва" />
      <DatePickerInput date={new Date(2024, 1, 29)} isError name="Дата выдачи" />
      <RadioButton isActive={false} isError name="Да" onPress={onPress} />
      <SelectionButton isError onPress={onPress} title="Женский" />
      <SelectionButton isError onPress={onPress} selected title="Мужской" />
    </Provider>,
  );
  // The selected button is given isError as well, yet its label is expected without the error.
  for (const label of [
    'Регион, Москва, ошибка',
    'Дата выдачи, 29.02.2024, ошибка',
    'Да, ошибка',
    'Женский, ошибка',
    'Мужской',
  ]) {
    expect(screen.getByLabelText(label)).toBeOnTheScreen();
  }
});
