/*
 * Draws the call-back form from its props and declares no state of its own. Typed text goes up
 * through onChange, and each field reads its value back from the form object, so the screen above
 * stays the owner of what is typed. The accounts popup is handed to the step frame, which shows it
 * only while this step is in front. The row above the fields opens that popup and shows the
 * account now chosen.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { type FormState, useFormPart } from '@/components/fields/formState';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { FormTitle } from '@/components/page/LongForm';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatEmail, PHONE_FIELD_MASK } from '@/components/text/textFormatters';
import { ChoiceRow } from '../frame/ChoiceRow';
import { VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import type { VsmAccount } from '../model/answers';
import { newClientAccountId } from '../model/order';
import type { ContactField, ContactFields } from './contactFields';
import { VsmAccountsPopup } from './VsmAccountsPopup';

const ID = 'BackCallScreen';

interface BackCallScreenComponentProps {
  /**
   * The form object itself, not its values, is passed down; Field reads the values out of it.
   */
  form: FormState<ContactFields>;
  /**
   * Fields that failed the last submit and have not been changed since.
   */
  wrongFields: ContactField[];
  /**
   * Shows the email field; the check at submit uses the same flag, so a hidden field cannot block
   * the form.
   */
  emailNeeded: boolean;
  accounts: VsmAccount[];
  selectedAccount: VsmAccount;
  onChange: (field: ContactField, value: string) => void;
  onOpenAccounts: () => void;
  onSelect: (account: VsmAccount) => void;
  onSubmit: () => void;
}

export function BackCallScreenComponent(props: BackCallScreenComponentProps) {
  const { clientAccountId, clientName } = props.selectedAccount;
  // The new contract's id is itself readable text, so it is shown alone; an existing account shows
  // its id and the client's name.
  const isNew = clientAccountId === newClientAccountId;
  // Ties an input to one key of the form: its value, red mark, change handler and test id all
  // follow from that key. Props written after the spread win, which is how the email field swaps
  // in a handler that formats and trims the text before it is stored.
  const bound = (field: ContactField) => ({
    field,
    form: props.form,
    isError: props.wrongFields.includes(field),
    onChangeText: (value: string) => props.onChange(field, value),
    testID: testId(ID, field),
  });

  return (
    <VsmStepFrame
      disableTouchable
      headerTitle="Обратный звонок клиенту"
      popups={
        <VsmAccountsPopup
          accounts={props.accounts}
          onSelect={props.onSelect}
          selectedAccount={props.selectedAccount}
          testID={testId(ID, 'VsmAccountsPopup')}
        />
      }
      step={VsmAnalyticsSteps.Step4}
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap onPress={props.onSubmit} testID={testId(ID, 'Next')} title="Продолжить" />
        }
      >
        <FormTitle>Введи данные клиента для обратного звонка оператора Весмара</FormTitle>
        <ChoiceRow
          icon={icons.ChevronDownIcon}
          label="Лицевой счет"
          onPress={props.onOpenAccounts}
          testID={testId(ID, 'AccountButton')}
        >
          <TextStyled>{isNew ? clientAccountId : `${clientAccountId} ${clientName}`}</TextStyled>
        </ChoiceRow>
        <Field
          {...bound('name')}
          autoCapitalize="none"
          autoCorrect={false}
          fieldTitle="Имя"
          maxLength={30}
        />
        <Field {...bound('phoneNumber')} fieldTitle="Телефон" mask={PHONE_FIELD_MASK} />
        {props.emailNeeded && (
          <Field
            {...bound('email')}
            autoCapitalize="none"
            autoCorrect={false}
            fieldTitle="email"
            keyboardType="email-address"
            onChangeText={(typed) => props.onChange('email', formatEmail(typed).trim())}
          />
        )}
        <Field
          {...bound('comment')}
          fieldTitle="Коментарий к заявке"
          maxLength={4000}
          multiline
          textInputStyle={styles.fiveLines}
        />
      </FormPage>
    </VsmStepFrame>
  );
}

type FieldProps = ComponentProps<typeof TextInputDynamic> & {
  form: FormState<ContactFields>;
  field: ContactField;
};

/**
 * The value comes after the passed props, so what the form holds is shown even if a value is
 * passed in.
 */
const Field = ({ form, field, ...input }: FieldProps) => (
  <TextInputDynamic {...input} value={useFormPart(form, (fields) => fields[field])} />
);

const styles = StyleSheet.create({ fiveLines: { maxHeight: 137 } });
