/*
 * Lays out the fields of an identity document and shows just those that its kind calls for.
 * DocumentFields takes the form, its change function and the calendar opener as props and hands
 * them down through FormContext, from which every field reads its value and error mark and to
 * which it sends its events. The groups follow the order of the page: the person, the issue of the
 * document, then the migration card. Refs are used solely to move the focus from one field to the
 * next.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useFormPart } from '@/components/fields/formState';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { FieldPlace } from '@/components/page/LongForm';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { type Documents, isRFPassport } from '../model/documents';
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
import { useSaleStep } from '../useSaleStep';
import { CitizenshipField } from './CitizenshipField';
import { canRenderDepartmentsHints } from './documentForm';
import {
  FORM,
  FormContext,
  FormDate,
  type FormHandling,
  FormText,
  useField,
  useFocusEvent,
} from './FormFields';

/**
 * The limit of 24 is applied by FormText, which refuses longer typing but lets a longer recognised
 * name stand.
 */
const NAME = { autoCapitalize: 'words', maxLength: 24 } as const;
/**
 * With submitBehavior "submit" the field keeps its focus on the return key, so the keyboard stays
 * up until onSubmitEditing focuses the next field.
 */
const LEADS_ON = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

/**
 * The list in the documentTypes model decides what is drawn; a field left out there is not mounted
 * here at all.
 */
const isShown = (typeId: Documents, field: FieldName) =>
  getVisibleFieldsForDocumentType(typeId).includes(field);

/** The fields that the kind of the document has. */
export function DocumentFields(props: FormHandling) {
  // Only the kind and the edition are read here, so the whole set is not drawn again for a key
  // typed into one field.
  const typeId = useFormPart(props.form, (held) => held.typeId);
  // Used as the key of the context: when the edition changes, React mounts all the fields anew,
  // and whatever they held locally, such as the found countries, is dropped. The values survive,
  // since they live in the form.
  const edition = useFormPart(props.form, (held) => held.edition);
  return (
    <FormContext key={edition} value={props}>
      <PersonFields typeId={typeId} />
      <IssueFields typeId={typeId} />
      {isShown(typeId, 'migrationCardNumber') && <MigrationCardFields />}
    </FormContext>
  );
}

/**
 * The return key leads from the surname to the first name and on to the middle name, where the
 * chain ends. The birth date is drawn for every kind; sex, birthplace and citizenship depend on
 * it.
 */
function PersonFields({ typeId }: { typeId: Documents }) {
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
      {isShown(typeId, 'sex') && <SexField />}
      <FormDate field="birthdate" />
      {isShown(typeId, 'birthplace') && <FormText field="birthplace" fieldTitle="Место рождения" />}
      {isShown(typeId, 'citizenship') && <CitizenshipField isFixed={isRFPassport(typeId)} />}
    </>
  );
}

/**
 * The value is called gender in the form, but its place on the page and its error mark are called
 * sex; markOf in FormFields joins the two names.
 */
function SexField() {
  const { value, isError, change } = useField('gender');
  return (
    <FieldPlace field="sex">
      <GenderSelection
        gender={value}
        isError={isError}
        setGender={(gender) => change({ type: 'genderChosen', gender })}
        testID={testId(FORM, 'GenderSelection')}
      />
    </FieldPlace>
  );
}

/** Under a mask that it doesn't fit, a recognised number would be shown as another than is sent. */
const maskFor = (number: string, mask = '') =>
  /^\d*$/.test(number) && number.length <= mask.length - '[]'.length ? mask : undefined;

/**
 * Series and number stand in one shared place, documentNumber, because they also share one error
 * mark. A kind without a series shows the number alone.
 */
function IssueFields({ typeId }: { typeId: Documents }) {
  // Lets the code field hand the focus over to the issuer's name when the seller chooses to enter
  // it by hand.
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
        <NumberField keyboardType={keyboardType} typeId={typeId} />
      </FieldPlace>
      {isShown(typeId, 'documentIssuedFromCode') && (
        <CodeField onManualEntry={() => issuedFrom.current?.focus()} />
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
      {isShown(typeId, 'documentExpireDate') && <FormDate field="documentExpireDate" />}
    </>
  );
}

interface NumberFieldProps {
  typeId: Documents;
  keyboardType: 'number-pad' | 'default';
}

/**
 * Reads the number itself because the mask depends on it, which also keeps IssueFields from being
 * redrawn with every digit. A mask of eight characters, two of them brackets, takes up to six
 * digits; with a seventh digit or a letter the field goes without a mask. A kind that has no mask
 * ends the same way, as no length is below zero.
 */
function NumberField({ typeId, keyboardType }: NumberFieldProps) {
  const { value } = useField('number');
  return (
    <FormText
      field="number"
      fieldTitle="Номер документа"
      autoCapitalize="characters"
      keyboardType={keyboardType}
      mask={maskFor(value, getMaskForPDNumbers(typeId))}
      maxLength={getMaxLengthForNumber(typeId)}
    />
  );
}

/**
 * A typed code and a chosen hint are different events: the first changes the code's text, the
 * second passes the title of the department for the form to work out. The hooks called within the
 * props run on each render, so they must not be put behind a condition.
 */
function CodeField({ onManualEntry }: { onManualEntry: () => void }) {
  const { value, isError, form, change } = useField('documentIssuedFromCode');
  const { isMnp } = useSaleStep('document');
  return (
    <DepartmentCodeField
      canRenderDepartmentsHints={useFormPart(form, canRenderDepartmentsHints)}
      code={value}
      isError={isError}
      isMnp={isMnp}
      onChange={(text) => change({ type: 'typed', field: 'documentIssuedFromCode', text })}
      onFocus={useFocusEvent('documentIssuedFromCode')}
      onManualEntry={onManualEntry}
      onSelectDepartmentCodeHint={(title) => change({ type: 'departmentChosen', title })}
      testID={testId(FORM, 'documentIssuedFromCode')}
    />
  );
}

/**
 * The card's number decides for the whole group: both dates appear with it and have no check of
 * their own. Here showClear={false} wins over the default, because FormText spreads its caller's
 * props last.
 */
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
