import { type Dispatch, Fragment, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { isRFPassport } from '../model/documents';
import {
  type FieldName,
  getMaskForPDNumbers,
  getMaxLengthForNumber,
  getMaxLengthForSeries,
  getVisibleFieldsForDocumentType,
  hasSeries,
} from '../model/documentTypes';
import type { DateName } from '../shared/document/DateFields';
import { DepartmentCodeField } from '../shared/document/DepartmentCodeField';
import { GenderSelection } from '../shared/document/GenderSelection';
import { FieldPlace } from '../shared/document/SellSIMScrollView';
import { useSaleStep } from '../shared/useSaleStep';
import { CitizenshipField } from './CitizenshipField';
import { canRenderDepartmentsHints, type DocumentForm, type FormEvent } from './documentForm';
import { FORM, FormDate, FormText, useFocusEvent } from './FormFields';

interface FieldsProps {
  form: DocumentForm;
  change: Dispatch<FormEvent>;
  onCalendar: (field: DateName) => void;
}

const NAME = { autoCapitalize: 'words', maxLength: 24 } as const;
const LEADS_ON = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

const isShown = (form: DocumentForm, field: FieldName) =>
  getVisibleFieldsForDocumentType(form.typeId).includes(field);
const isWrong = (form: DocumentForm, field: FieldName) => form.errorFields.includes(field);

/** The fields that the kind of the document has. */
export const DocumentFields = (props: FieldsProps) => (
  <Fragment key={props.form.edition}>
    <PersonFields {...props} />
    <IssueFields {...props} />
    {isShown(props.form, 'migrationCardNumber') && <MigrationCardFields {...props} />}
  </Fragment>
);

function PersonFields({ form, change, onCalendar }: FieldsProps) {
  const firstName = useRef<FieldHandle>(null);
  const middleName = useRef<FieldHandle>(null);
  return (
    <>
      <FormText
        change={change}
        field="secondName"
        fieldTitle="Фамилия"
        isError={isWrong(form, 'secondName')}
        value={form.secondName}
        {...NAME}
        {...LEADS_ON}
        onSubmitEditing={() => firstName.current?.focus()}
      />
      <FormText
        change={change}
        field="firstName"
        fieldTitle="Имя"
        isError={isWrong(form, 'firstName')}
        value={form.firstName}
        {...NAME}
        {...LEADS_ON}
        onSubmitEditing={() => middleName.current?.focus()}
        ref={firstName}
      />
      <FormText
        change={change}
        field="middleName"
        fieldTitle="Отчество"
        isError={isWrong(form, 'middleName')}
        value={form.middleName}
        {...NAME}
        ref={middleName}
      />
      {isShown(form, 'sex') && (
        <FieldPlace field="sex">
          <GenderSelection
            gender={form.gender}
            isError={isWrong(form, 'sex')}
            setGender={(gender) => change({ type: 'genderChosen', gender })}
            testID={testId(FORM, 'GenderSelection')}
          />
        </FieldPlace>
      )}
      <FormDate
        change={change}
        field="birthdate"
        isError={isWrong(form, 'birthdate')}
        onCalendar={onCalendar}
        value={form.birthdate}
      />
      {isShown(form, 'birthplace') && (
        <FormText
          change={change}
          field="birthplace"
          fieldTitle="Место рождения"
          isError={isWrong(form, 'birthplace')}
          value={form.birthplace}
        />
      )}
      {isShown(form, 'citizenship') && (
        <CitizenshipField
          change={change}
          isError={isWrong(form, 'citizenship')}
          isFixed={isRFPassport(form.typeId)}
          value={form.citizenship}
        />
      )}
    </>
  );
}

/** Under a mask that it doesn't fit, a recognised number would be shown as another than is sent. */
const maskFor = (number: string, mask = '') =>
  /^\d*$/.test(number) && number.length <= mask.length - '[]'.length ? mask : undefined;

function IssueFields({ form, change, onCalendar }: FieldsProps) {
  const { typeId } = form;
  const { isMnp } = useSaleStep('document');
  const onCodeFocus = useFocusEvent('documentIssuedFromCode');
  const issuedFrom = useRef<FieldHandle>(null);
  const keyboardType = isRFPassport(typeId) ? 'number-pad' : 'default';
  return (
    <>
      <FieldPlace field="documentNumber">
        {hasSeries(typeId) && (
          <FormText
            change={change}
            field="series"
            fieldTitle="Серия документа"
            isError={isWrong(form, 'documentNumber')}
            value={form.series}
            autoCapitalize="characters"
            keyboardType={keyboardType}
            maxLength={getMaxLengthForSeries(typeId)}
          />
        )}
        <FormText
          change={change}
          field="number"
          fieldTitle="Номер документа"
          isError={isWrong(form, 'documentNumber')}
          value={form.number}
          autoCapitalize="characters"
          keyboardType={keyboardType}
          mask={maskFor(form.number, getMaskForPDNumbers(typeId))}
          maxLength={getMaxLengthForNumber(typeId)}
        />
      </FieldPlace>
      {isShown(form, 'documentIssuedFromCode') && (
        <DepartmentCodeField
          canRenderDepartmentsHints={canRenderDepartmentsHints(form)}
          code={form.documentIssuedFromCode}
          isError={isWrong(form, 'documentIssuedFromCode')}
          isMnp={isMnp}
          onChange={(text) => change({ type: 'typed', field: 'documentIssuedFromCode', text })}
          onFocus={onCodeFocus}
          onManualEntry={() => issuedFrom.current?.focus()}
          onSelectDepartmentCodeHint={(title) => change({ type: 'departmentChosen', title })}
          testID={testId(FORM, 'documentIssuedFromCode')}
        />
      )}
      <FormText
        change={change}
        field="documentIssuedFrom"
        fieldTitle="Кем выдан"
        isError={isWrong(form, 'documentIssuedFrom')}
        value={form.documentIssuedFrom}
        multiline
        numberOfLines={6}
        ref={issuedFrom}
        scrollEnabled={false}
        submitBehavior="blurAndSubmit"
      />
      <FormDate
        change={change}
        field="documentDate"
        isError={isWrong(form, 'documentDate')}
        onCalendar={onCalendar}
        value={form.documentDate}
      />
      {isShown(form, 'documentExpireDate') && (
        <FormDate
          change={change}
          field="documentExpireDate"
          isError={isWrong(form, 'documentExpireDate')}
          onCalendar={onCalendar}
          value={form.documentExpireDate}
        />
      )}
    </>
  );
}

const MigrationCardFields = ({ form, change, onCalendar }: FieldsProps) => (
  <>
    <SeparatorLine />
    <TextStyled accessibilityRole="header" style={styles.title} title>
      Заполни данные миграционной карты
    </TextStyled>
    <FormText
      change={change}
      field="migrationCardNumber"
      fieldTitle="Номер миграционной карты"
      isError={isWrong(form, 'migrationCardNumber')}
      value={form.migrationCardNumber}
      showClear={false}
    />
    <FormDate
      change={change}
      field="migrationCardDateStart"
      isError={isWrong(form, 'migrationCardDateStart')}
      onCalendar={onCalendar}
      value={form.migrationCardDateStart}
    />
    <FormDate
      change={change}
      field="migrationCardDateEnd"
      isError={isWrong(form, 'migrationCardDateEnd')}
      onCalendar={onCalendar}
      value={form.migrationCardDateEnd}
    />
  </>
);

const styles = StyleSheet.create({ title: { fontSize: 15 } });
