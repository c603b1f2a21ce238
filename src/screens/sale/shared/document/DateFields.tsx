import { View } from 'react-native';
import { DatePickerInput } from '@/components/pickers/DatePickerInput';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { testId } from '@/components/testId';
import { getDateString, INVALID_DATE_ERROR, localDayOf } from '../../model/documentDates';
import { trackDocumentEvent } from './documentEvents';
import { FieldError } from './FieldError';

const DATES = {
  birthdate: { title: 'Дата рождения (день, месяц, год)', calendarEvent: 'birthdate' },
  documentDate: { title: 'Дата выдачи (день, месяц, год)', calendarEvent: 'issuedDate' },
  documentExpireDate: { title: 'Дата окончания (день, месяц, год)', calendarEvent: undefined },
  migrationCardDateStart: {
    title: 'Дата начала пребывания (день, месяц, год)',
    calendarEvent: 'validFrom',
  },
  migrationCardDateEnd: {
    title: 'Дата окончания пребывания (день, месяц, год)',
    calendarEvent: 'validUntil',
  },
};

export type DateName = keyof typeof DATES;

interface DateFieldProps {
  field: DateName;
  /** The digits typed so far, "DDMMYYYY". */
  value: string;
  onChange: (digits: string) => void;
  /** The screen's `DocumentCalendar` is opening for this field. */
  setActiveDatePicker: (field: DateName) => void;
  onFocus?: () => void;
  isError?: boolean;
  /** The text is no real day. */
  isInvalid?: boolean;
  testID?: string;
}

/** One of the five dates of a client's documents. */
export function DateField(props: DateFieldProps) {
  const { field, value, onChange, setActiveDatePicker, onFocus, isError, isInvalid, testID } =
    props;
  const { title, calendarEvent } = DATES[field];
  return (
    <View>
      <DatePickerInput
        date={value}
        isError={isError}
        name={title}
        onDateManualChanged={onChange}
        onFocus={onFocus}
        onPress={() => {
          setActiveDatePicker(field);
          if (calendarEvent) trackDocumentEvent(calendarEvent);
        }}
        testID={testID}
      />
      {isInvalid && <FieldError testID={testId(testID, 'Error')}>{INVALID_DATE_ERROR}</FieldError>}
    </View>
  );
}

const EARLIEST = new Date(1900, 0, 1);

interface DocumentCalendarProps {
  /** The digits of the field that it serves; on what is no real day it opens at today. */
  activeDate?: string;
  onDatePickConfirm: (digits: string) => void;
  testID?: string;
}

/** The one calendar of a screen's date fields; it is mounted after the content. */
export function DocumentCalendar({ activeDate, onDatePickConfirm, testID }: DocumentCalendarProps) {
  const day = localDayOf(activeDate);
  return (
    <DatePickerPopup
      date={day && day >= EARLIEST ? day : undefined}
      minimumDate={EARLIEST}
      onSelectDate={(chosen) => onDatePickConfirm(getDateString(chosen))}
      testID={testID}
    />
  );
}
