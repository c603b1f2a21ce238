import { Fragment, useState } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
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
import { SellSIMScrollView } from '@/screens/sale/shared/document/SellSIMScrollView';
import { StepFrame } from '../frame/StepFrame';
import type { PassportForm } from './passportForm';

const ID = 'PassportScreen';

type PassportDate = 'birthdate' | 'documentDate';

interface PassportScreenComponentProps {
  form: PassportForm;
  /** How often the reader has filled the form. */
  timesRead: number;
  isScannerUsed: boolean;
  isRegulaDownloaded: boolean;
  canRenderDepartmentsHints: boolean;
  onChange: (change: Partial<PassportForm>) => void;
  onScan: () => void;
  onManualInput: () => void;
  onContinue: () => void;
}

export function PassportScreenComponent(props: PassportScreenComponentProps) {
  const { form, isScannerUsed, onChange } = props;
  const [activeDate, setActiveDate] = useState<PassportDate>('birthdate');

  const textField = (field: FilteredField, title: string) => (
    <TextInputDynamic
      autoCorrect={false}
      fieldTitle={title}
      multiline={field === 'documentIssuedFrom'}
      onChangeText={(text) =>
        onChange({ [field]: getFormattedValue(field, Documents.passportFR, form[field], text) })
      }
      scrollEnabled={field === 'documentIssuedFrom' ? false : undefined}
      testID={testId(ID, field)}
      value={form[field]}
    />
  );
  const dateField = (field: PassportDate) => (
    <DateField
      field={field}
      onChange={(digits) => onChange({ [field]: digits })}
      setActiveDatePicker={() => setActiveDate(field)}
      testID={testId(ID, field)}
      value={form[field]}
    />
  );

  const popups = (
    <>
      <DocumentCalendar
        activeDate={form[activeDate]}
        onDatePickConfirm={(digits) => onChange({ [activeDate]: digits })}
        testID={testId(ID, 'DocumentCalendar')}
      />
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
      <SellSIMScrollView
        foot={
          <ButtonOneTap onPress={props.onContinue} testID={testId(ID, 'Next')} title="Продолжить" />
        }
        isRegulaDownloaded={props.isRegulaDownloaded}
      >
        {isScannerUsed && <TextStyled>Исправь, если он распознан некорректно.</TextStyled>}
        <SeparatorLine />
        {/* Masked fields keep what was typed, so a scan brings fresh ones. */}
        <Fragment key={props.timesRead}>
          {textField('secondName', 'Фамилия')}
          {textField('firstName', 'Имя')}
          {textField('middleName', 'Отчество')}
          <GenderSelection
            gender={form.gender}
            setGender={(gender) => onChange({ gender: gender ?? '' })}
            testID={testId(ID, 'GenderSelection')}
          />
          {dateField('birthdate')}
          {textField('birthplace', 'Место рождения')}
          <TextInputDynamic editable={false} fieldTitle="Гражданство" value={RFCitizenship} />
          <TextInputDynamic
            fieldTitle="Серия и номер документа"
            mask="[0000] [000000]"
            onChangeText={(documentNumber) => onChange({ documentNumber })}
            testID={testId(ID, 'documentNumber')}
            value={form.documentNumber}
          />
          <DepartmentCodeField
            canRenderDepartmentsHints={props.canRenderDepartmentsHints}
            code={form.documentIssuedFromCode}
            onChange={(documentIssuedFromCode) => onChange({ documentIssuedFromCode })}
            onSelectDepartmentCodeHint={(documentIssuedFrom) => onChange({ documentIssuedFrom })}
            testID={testId(ID, 'DepartmentCodeField')}
          />
          {textField('documentIssuedFrom', 'Кем выдан')}
          {dateField('documentDate')}
        </Fragment>
        {props.isRegulaDownloaded && (
          <ButtonOneTap
            onPress={props.onScan}
            testID={testId(ID, 'Scan')}
            title={isScannerUsed ? 'Распознать повторно' : 'Распознать документ'}
            type="secondary"
          />
        )}
      </SellSIMScrollView>
    </StepFrame>
  );
}
