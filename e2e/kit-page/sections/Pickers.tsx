/*
 * Shows the day picker and the month picker together with the values they change. The chosen day
 * goes to both the input and its popup, and the chosen month to a text and its popup, so a choice
 * made in a popup comes back through the setter to both places. The month popup is opened by its
 * name through the store.
 */
import { useState } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { DatePickerInput } from '@/components/pickers/DatePickerInput';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { MonthYearPickerPopup } from '@/components/pickers/MonthYearPickerPopup';
import { TextStyled } from '@/components/text/TextStyled';
import { State, States } from '../States';

/**
 * The button and the popup must use the same name, or the press would open nothing here.
 */
const MONTH_POPUP = POPUP_NAMES.DEALER_MONOBRAND_START_PERIOD_POPUP;

export default function PickersSection() {
  const dispatch = useAppDispatch();
  // 31 January, a day that the following month does not have, so turning the month makes the
  // picker deal with a missing day.
  const [day, setDay] = useState(new Date(2024, 0, 31));
  // 1 October 2023. The limit below is 15 March 2024, in the middle of a month and in the next
  // year.
  const [month, setMonth] = useState(new Date(2023, 9, 1));
  return (
    <>
      <States>
        <State name="day">
          <DatePickerInput date={day} name="Дата выдачи" />
        </State>
        <State name="month">
          <TextStyled testID="chosen month">{month.toDateString()}</TextStyled>
          <Button
            onPress={() => dispatch(showPopupAction({ name: MONTH_POPUP }))}
            title="Выбрать месяц"
          />
        </State>
      </States>
      <DatePickerPopup date={day} minimumDate={new Date(1900, 0, 1)} onSelectDate={setDay} />
      <MonthYearPickerPopup
        date={month}
        maxDate={new Date(2024, 2, 15)}
        onChangeDate={setMonth}
        popupName={MONTH_POPUP}
      />
    </>
  );
}
