/*
 * Connects the inputs of the document page to its form. FormContext carries the form state, the
 * dispatch of events and the calendar opener; useField reads one field's value and error mark from
 * it, and FormText and FormDate build on that hook. Nothing is stored here: an edit leaves as an
 * event and comes back as a new value. The calendar is one for all dates and sends the same event
 * as typing, with another method.
 */
import { type ComponentProps, createContext, type Dispatch, use } from 'react';
import { type FormState, useFormPart } from '@/components/fields/formState';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FieldPlace } from '@/components/page/LongForm';
import { testId } from '@/components/testId';
import { createDate, PickDataMethod } from '../model/documentDates';
import { DateField, type DateName, DocumentCalendar } from '../shared/document/DateFields';
import { useSaleStep } from '../useSaleStep';
import type { DocumentForm, FormEvent, TextName } from './documentForm';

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

/**
 * Returns a handler and tracks nothing by itself; the event is sent when the field gets the focus.
 */
export function useFocusEvent(field: TextName | DateName) {
  const { track } = useSaleStep('document');
  return () => track('Client_Document', FOCUS_EVENTS[field]);
}

export interface FormHandling {
  form: FormState<DocumentForm>;
  change: Dispatch<FormEvent>;
  /**
   * Tells the screen which date the shared calendar should work on.
   */
  onCalendar: (field: DateName) => void;
}

export const FormContext = createContext<FormHandling | undefined>(undefined);

/**
 * Errors are kept per mark, not per value: a fault in either series or number marks both inputs as
 * documentNumber.
 */
function markOf(field: TextName | DateName | 'gender') {
  if (field === 'gender') return 'sex';
  return field === 'series' || field === 'number' ? 'documentNumber' : field;
}

/** A field draws from its own value and mark and nothing else of the form, so a key redraws only one. */
export function useField<Name extends TextName | DateName | 'gender'>(field: Name) {
  const handling = use(FormContext);
  // The context has no default, so a field drawn outside DocumentFields fails at once instead of
  // showing an empty value.
  if (!handling) throw new Error('A field of the document stands outside its form');
  const { form, change, onCalendar } = handling;
  const mark = markOf(field);
  return {
    value: useFormPart(form, (held) => held[field]),
    isError: useFormPart(form, (held) => held.errorFields.includes(mark)),
    form,
    change,
    onCalendar,
  };
}

type FormTextProps = { field: TextName } & ComponentProps<typeof TextInputDynamic>;

/**
 * The caller's props are spread last and can replace the defaults, but an onFocus passed in would
 * also replace the analytics. The limit is taken out beforehand, so the input never receives it.
 */
export function FormText({ field, maxLength, ...input }: FormTextProps) {
  const { value, isError, change } = useField(field);
  const onFocus = useFocusEvent(field);
  // Refused, not cut: a recognised name may be longer than a typed one, and would lose its end.
  const type = (text: string) => {
    // The current length raises the limit. With a limit of 24 and a recognised name of 30 letters,
    // an edit to 30 or fewer passes and 31 is refused; from a short name the bound is 24.
    const isTooLong = maxLength !== undefined && text.length > Math.max(maxLength, value.length);
    if (!isTooLong) change({ type: 'typed', field, text });
  };
  return (
    <FieldPlace field={field}>
      <TextInputDynamic
        // A keyboard would put a word that it knows in place of a name.
        autoCorrect={false}
        isError={isError}
        onChangeText={type}
        onFocus={onFocus}
        showClear
        testID={testId(FORM, field)}
        value={value}
        {...input}
      />
    </FieldPlace>
  );
}

/**
 * A marked date is checked once more, so that one which cannot exist is told apart from one marked
 * for another reason.
 */
export function FormDate({ field }: { field: DateName }) {
  const { value, isError, change, onCalendar } = useField(field);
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

interface FormCalendarProps extends Pick<FormHandling, 'form' | 'change'> {
  /** The date for which it was opened last. */
  field: DateName;
}

/**
 * Gets the form through props, not useField, because the screen draws it outside FormContext,
 * where that hook would throw.
 */
export function FormCalendar({ form, change, field }: FormCalendarProps) {
  return (
    <DocumentCalendar
      activeDate={useFormPart(form, (held) => held[field])}
      onDatePickConfirm={(digits) =>
        change({ type: 'dateEntered', field, digits, method: PickDataMethod.Picker })
      }
      testID={testId(FORM, 'DatePickerPopup')}
    />
  );
}
