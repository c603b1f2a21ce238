import { useRef } from 'react';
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
import { DepartmentCodeField } from '../shared/document/DepartmentCodeField';
import { GenderSelection } from '../shared/document/GenderSelection';
import { FieldPlace } from '../shared/document/SellSIMScrollView';
import { useSaleStep } from '../useSaleStep';
import { CitizenshipField } from './CitizenshipField';
import { canRenderDepartmentsHints, type DocumentForm } from './documentForm';
import {
  FORM,
  FormContext,
  FormDate,
  type FormHandling,
  FormText,
  useFocusEvent,
} from './FormFields';

const NAME = { autoCapitalize: 'words', maxLength: 24 } as const;
const LEADS_ON = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

const isShown = (form: DocumentForm, field: FieldName) =>
  getVisibleFieldsForDocumentType(form.typeId).includes(field);
const isWrong = (form: DocumentForm, field: FieldName) => form.errorFields.includes(field);

/** The fields that the kind of the document has. */
export const DocumentFields = (props: FormHandling) => (
  <FormContext key={props.form.edition} value={props}>
    <PersonFields {...props} />
    <IssueFields {...props} />
    {isShown(props.form, 'migrationCardNumber') && <MigrationCardFields />}
  </FormContext>
);

function PersonFields({ form, change }: FormHandling) {
  const firstName = useRef<FieldHandle>(null);
  const middleName = useRef<FieldHandle>(null);
  return (
    <>
      <FormText
        field="secondName"
        fieldTitle="Фамилия"
        {...NAME}
        {...LEADS_ON}
        onSubmitEditing={() => firstName.current?.focus()}
      />
      <FormText
        field="firstName"
        fieldTitle="Имя"
        {...NAME}
        {...LEADS_ON}
        onSubmitEditing={() => middleName.current?.focus()}
        ref={firstName}
      />
      <FormText field="middleName" fieldTitle="Отчество" {...NAME} ref={middleName} />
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
      <FormDate field="birthdate" />
      {isShown(form, 'birthplace') && <FormText field="birthplace" fieldTitle="Место рождения" />}
      {isShown(form, 'citizenship') && <CitizenshipField isFixed={isRFPassport(form.typeId)} />}
    </>
  );
}

/** Under a mask that it doesn't fit, a recognised number would be shown as another than is sent. */
const maskFor = (number: string, mask = '') =>
  /^\d*$/.test(number) && number.length <= mask.length - '[]'.length ? mask : undefined;

function IssueFields({ form, change }: FormHandling) {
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
            field="series"
            fieldTitle="Серия документа"
            autoCapitalize="characters"
            keyboardType={keyboardType}
            maxLength={getMaxLengthForSeries(typeId)}
          />
        )}
        <FormText
          field="number"
          fieldTitle="Номер документа"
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
        field="documentIssuedFrom"
        fieldTitle="Кем выдан"
        multiline
        numberOfLines={6}
        ref={issuedFrom}
        scrollEnabled={false}
        submitBehavior="blurAndSubmit"
      />
      <FormDate field="documentDate" />
      {isShown(form, 'documentExpireDate') && <FormDate field="documentExpireDate" />}
    </>
  );
}

const MigrationCardFields = () => (
  <>
    <SeparatorLine />
    <TextStyled accessibilityRole="header" style={styles.title} title>
      Заполни данные миграционной карты
    </TextStyled>
    <FormText field="migrationCardNumber" fieldTitle="Номер миграционной карты" showClear={false} />
    <FormDate field="migrationCardDateStart" />
    <FormDate field="migrationCardDateEnd" />
  </>
);

const styles = StyleSheet.create({ title: { fontSize: 15 } });
