import type { ComponentProps, Dispatch } from 'react';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { testId } from '@/components/testId';
import { createDate, PickDataMethod } from '../model/documentDates';
import { DateField, type DateName } from '../shared/document/DateFields';
import { FieldPlace } from '../shared/document/SellSIMScrollView';
import { useSaleStep } from '../shared/useSaleStep';
import type { FormEvent, TextName } from './documentForm';

export const FORM = 'PassportInputScreen.PassportInputScreenComponent';

/** The names under which the analytics know the fields. */
const FOCUS_EVENTS: Record<TextName | DateName, string> = {
  secondName: 'lastName',
  firstName: 'firstName',
  middleName: 'middleName',
  birthdate: 'birthdate',
  birthplace: 'birthPlace',
  citizenship: 'citizenship',
  series: 'documentSeries',
  number: 'documentNumber',
  documentIssuedFromCode: 'issuedId',
  documentIssuedFrom: 'issuedBy',
  documentDate: 'issuedDate',
  documentExpireDate: 'documentExpireDate',
  migrationCardNumber: 'numberMigrationCard',
  migrationCardDateStart: 'validFrom',
  migrationCardDateEnd: 'validUntil',
};

export function useFocusEvent(field: TextName | DateName) {
  const { track } = useSaleStep('document');
  return () => track('Client_Document', FOCUS_EVENTS[field]);
}

/** A field gets its own value and mark and nothing else of the form, so a key redraws only one. */
export interface FormFieldProps<Name> {
  field: Name;
  value: string;
  isError: boolean;
  change: Dispatch<FormEvent>;
}

type FormTextProps = FormFieldProps<TextName> & ComponentProps<typeof TextInputDynamic>;

export function FormText({ field, change, ...input }: FormTextProps) {
  const onFocus = useFocusEvent(field);
  return (
    <FieldPlace field={field}>
      <TextInputDynamic
        // A keyboard would put a word that it knows in place of a name.
        autoCorrect={false}
        onChangeText={(text) => change({ type: 'typed', field, text })}
        onFocus={onFocus}
        showClear
        testID={testId(FORM, field)}
        {...input}
      />
    </FieldPlace>
  );
}

interface FormDateProps extends FormFieldProps<DateName> {
  onCalendar: (field: DateName) => void;
}

export function FormDate({ field, value, isError, change, onCalendar }: FormDateProps) {
  const onFocus = useFocusEvent(field);
  return (
    <FieldPlace field={field}>
      <DateField
        field={field}
        isError={isError}
        isInvalid={isError && createDate(value).invalid}
        onChange={(digits) =>
          change({ type: 'dateEntered', field, digits, method: PickDataMethod.Manual })
        }
        onFocus={onFocus}
        setActiveDatePicker={onCalendar}
        testID={testId(FORM, field)}
        value={value}
      />
    </FieldPlace>
  );
}
