/*
 * Shows the date fields and period filters: a field for typing, fields for choosing, a month
 * filter and a date filter. The typed text and the chosen month come back through callbacks into
 * state, and the month is printed under its filter so that a test can read what was reported.
 */
import { useState } from 'react';
import { DateFilter } from '@/components/pickers/DateFilter';
import { DatePickerInput } from '@/components/pickers/DatePickerInput';
import { MonthFilter } from '@/components/pickers/MonthFilter';
import { TextStyled } from '@/components/text/TextStyled';
import { State, States } from '../States';

export default function DatesSection() {
  // Kept as text, since a half-typed date is not yet a `Date`.
  const [typed, setTyped] = useState('');
  const [month, setMonth] = useState('');
  // Months count from 0 in `Date`, so `new Date(2024, 1, 29)` is 29 February of a leap year.
  return (
    <States>
      <State name="typed date">
        <DatePickerInput date={typed} name="Дата рождения" onDateManualChanged={setTyped} />
      </State>
      <State name="chosen date">
        <DatePickerInput name="Дата выдачи" />
        <DatePickerInput date={new Date(2024, 1, 29)} isError name="Дата окончания" />
      </State>
      <State name="month filter">
        <MonthFilter onMonthChanged={(index, year) => setMonth(`${index} ${year}`)} />
        <TextStyled testID="month">{month}</TextStyled>
      </State>
      <State name="date filter">
        <DateFilter datePickerSelector={() => undefined} />
      </State>
    </States>
  );
}
