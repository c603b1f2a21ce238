/*
 * Draws the passport step: the scan popup, one calendar for both dates, and the fields with their
 * buttons. It holds no passport data itself; the fields read their part of the shared form and
 * report edits as partial changes through onChange. The parent writes these into the form and the
 * order, and the new value comes back through the form. The only local state is which date the
 * calendar serves.
 */
import { Fragment, useState } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { type FormState, useFormPart } from '@/components/fields/formState';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { LongForm } from '@/components/page/LongForm';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { type FilteredField, getFormattedValue } from '@/screens/sale/model/documentFilters';
import { Documents } from '@/screens/sale/model/documents';
import { RFCitizenship } from '@/screens/sale/model/documentTypes';
import { ScanDocumentHintPopup } from '@/screens/sale/popups/ScanDocumentHintPopup';
import { DateField, DocumentCalendar } from '@/screens/sale/shared/document/DateFields';
import { DepartmentCodeField } from '@/screens/sale/shared/document/DepartmentCodeField';
import { GenderSelection } from '@/screens/sale/shared/document/GenderSelection';
import { CANNOT_SCAN } from '@/screens/sale/shared/document/useDocumentScanner';
import { StepFrame } from '../frame/StepFrame';
import { canRenderDepartmentsHints, type FilledPassport, type PassportForm } from './passportForm';

const ID = 'PassportScreen';

/**
 * The two dates that share the calendar; both are keys of the form, so one can index it and name
 * the change.
 */
type PassportDate = 'birthdate' | 'documentDate';

/**
 * What a field needs to read and write the form; it is spread into the fields as one object.
 */
interface FormHandling {
  form: FormState<FilledPassport>;
  onChange: (change: Partial<PassportForm>) => void;
}

interface PassportScreenComponentProps extends FormHandling {
  /** How often the reader has filled the form. */
  timesRead: number;
  /**
   * Switches the wording from entering the data to checking it, and the scan button to scanning
   * again.
   */
  isScannerUsed: boolean;
  /**
   * Decides both the notice that scanning is impossible and whether the scan button is shown;
   * typing works either way.
   */
  isRegulaDownloaded: boolean;
  onScan: () => void;
  onManualInput: () => void;
  /**
   * Serves the button at the foot and the popup's skip button alike, so skipping the scan also
   * leaves the step.
   */
  onContinue: () => void;
}

export function PassportScreenComponent(props: PassportScreenComponentProps) {
  const { form, isScannerUsed, onChange } = props;
  const handling = { form, onChange };
  // The starting value matters little: a date field names itself here when its calendar is asked
  // for.
  const [activeDate, setActiveDate] = useState<PassportDate>('birthdate');

  // The calendar writes to the date named last. If activeDate were not set before it opens, a
  // picked issue date would land in the birth date.
  const popups = (
    <>
      <Calendar field={activeDate} {...handling} />
      <Popup accessibilityLabel="Распознавание документа" name={POPUP_NAMES.PELORIN_SCAN_DOCUMENT}>
        <ScanDocumentHintPopup
          onManualInputButtonPress={props.onManualInput}
          onSkipPress={props.onContinue}
          onStartScanButtonPress={props.onScan}
          testID={testId(ID, 'ScanPopup')}
        />
      </Popup>
    </>
  );

  return (
    <StepFrame
      disableTouchable
      headerTitle="Данные документа"
      mainTitle={isScannerUsed ? 'Проверь данные документа' : 'Введи данные документа'}
      popups={popups}
      step={3}
      testID={ID}
    >
      <LongForm
        foot={
          <ButtonOneTap onPress={props.onContinue} testID={testId(ID, 'Next')} title="Продолжить" />
        }
        notice={props.isRegulaDownloaded ? undefined : CANNOT_SCAN}
      >
        {isScannerUsed && <TextStyled>Исправь, если он распознан некорректно.</TextStyled>}
        <SeparatorLine />
        {/* Masked fields keep what was typed, so a scan brings fresh ones. */}
        <Fragment key={props.timesRead}>
          <TextField field="secondName" title="Фамилия" {...handling} />
          <TextField field="firstName" title="Имя" {...handling} />
          <TextField field="middleName" title="Отчество" {...handling} />
          <SexField {...handling} />
          <DayField field="birthdate" onCalendar={setActiveDate} {...handling} />
          <TextField field="birthplace" title="Место рождения" {...handling} />
          <TextInputDynamic editable={false} fieldTitle="Гражданство" value={RFCitizenship} />
          <NumberField {...handling} />
          <CodeField {...handling} />
          <TextField field="documentIssuedFrom" title="Кем выдан" {...handling} />
          <DayField field="documentDate" onCalendar={setActiveDate} {...handling} />
        </Fragment>
        {props.isRegulaDownloaded && (
          <ButtonOneTap
            onPress={props.onScan}
            testID={testId(ID, 'Scan')}
            title={isScannerUsed ? 'Распознать повторно' : 'Распознать документ'}
            type="secondary"
          />
        )}
      </LongForm>
    </StepFrame>
  );
}

/**
 * The intersection admits only names that have a text filter and are also in the form, so a field
 * such as gender cannot be passed by mistake.
 */
type TextFieldProps = FormHandling & { field: FilteredField & keyof PassportForm; title: string };

function TextField({ form, onChange, field, title }: TextFieldProps) {
  // The held value is also handed to the filter as the previous text, next to the newly typed one,
  // so what reaches the form is already formatted for a Russian passport.
  const value = useFormPart(form, (held) => held[field]);
  // The issuer's name can run over several lines, so its field is multiline with inner scrolling
  // off; undefined leaves the other fields at their default.
  const isLong = field === 'documentIssuedFrom';
  return (
    <TextInputDynamic
      autoCorrect={false}
      fieldTitle={title}
      multiline={isLong}
      onChangeText={(text) =>
        onChange({ [field]: getFormattedValue(field, Documents.passportFR, value, text) })
      }
      scrollEnabled={isLong ? false : undefined}
      testID={testId(ID, field)}
      value={value}
    />
  );
}

type DayFieldProps = FormHandling & {
  field: PassportDate;
  onCalendar: (field: PassportDate) => void;
};

/**
 * Passes digits, not a date. The form keeps them as typed, while digits that make no real day
 * leave the order's date undefined.
 */
const DayField = ({ form, onChange, field, onCalendar }: DayFieldProps) => (
  <DateField
    field={field}
    onChange={(digits) => onChange({ [field]: digits })}
    setActiveDatePicker={() => onCalendar(field)}
    testID={testId(ID, field)}
    value={useFormPart(form, (held) => held[field])}
  />
);

/**
 * A picked day arrives as digits through the same onChange as a typed one, so both are converted
 * in one place.
 */
const Calendar = ({ form, onChange, field }: FormHandling & { field: PassportDate }) => (
  <DocumentCalendar
    activeDate={useFormPart(form, (held) => held[field])}
    onDatePickConfirm={(digits) => onChange({ [field]: digits })}
    testID={testId(ID, 'DocumentCalendar')}
  />
);

/**
 * Deselecting must send an empty string: an undefined gender is skipped when the order is written
 * and would leave the old sex there, whereas '' matches no code and clears it.
 */
const SexField = ({ form, onChange }: FormHandling) => (
  <GenderSelection
    gender={useFormPart(form, ({ gender }) => gender)}
    setGender={(gender) => onChange({ gender: gender ?? '' })}
    testID={testId(ID, 'GenderSelection')}
  />
);

/**
 * The order takes the number only when whole: 4510123456 is split into series 4510 and number
 * 123456, while nine digits leave both empty there and remain just in the form.
 */
const NumberField = ({ form, onChange }: FormHandling) => (
  <TextInputDynamic
    fieldTitle="Серия и номер документа"
    mask="[0000] [000000]"
    onChangeText={(documentNumber) => onChange({ documentNumber })}
    testID={testId(ID, 'documentNumber')}
    value={useFormPart(form, ({ documentNumber }) => documentNumber)}
  />
);

/**
 * Picking a hint fills in the issuer. That ends the hints for a scanned code, but those for a
 * typed code stay on offer while the code has its full length.
 */
const CodeField = ({ form, onChange }: FormHandling) => (
  <DepartmentCodeField
    canRenderDepartmentsHints={useFormPart(form, canRenderDepartmentsHints)}
    code={useFormPart(form, ({ documentIssuedFromCode }) => documentIssuedFromCode)}
    onChange={(documentIssuedFromCode) => onChange({ documentIssuedFromCode })}
    onSelectDepartmentCodeHint={(documentIssuedFrom) => onChange({ documentIssuedFrom })}
    testID={testId(ID, 'DepartmentCodeField')}
  />
);
