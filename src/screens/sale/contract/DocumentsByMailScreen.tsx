/*
 * Asks the client for an e-mail address, checks it on submit and stores it in the sale's record
 * before the next step. The address is optional: an empty field goes through. The text being typed
 * is local state and reaches the record only when the check passes.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { FormTitle } from '@/components/page/LongForm';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatEmail, validateEmail } from '@/components/text/textFormatters';
import { useSale } from '../model/sellSimClientDataContext';
import { FieldError } from '../shared/document/FieldError';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';

const SCREEN = 'DocumentsByMailScreen';

/** The client says where the contract's documents are to be sent, or doesn't. */
export const DocumentsByMailScreen = withScreenshotProtection(function DocumentsByMailScreen() {
  const sale = useSale();
  const { track, goOn } = useSaleStep('email');
  // Starts with the address already in the record, if there is one, so a client who comes back
  // finds it filled in.
  const [email, setEmail] = useState(() => sale.sellSimClientData().clientInfo?.email ?? '');
  const [isError, setError] = useState(false);

  // Typing takes the error away, but emptying the field leaves it until the next submit, which
  // accepts the empty value.
  const type = (text: string) => {
    setEmail(formatEmail(text));
    if (text) setError(false);
  };
  const submit = () => {
    // It would hide what is said under the field.
    Keyboard.dismiss();
    // `validateEmail` returns true for a bad address, the reverse of what its name suggests.
    const isWrong = email !== '' && validateEmail(email);
    setError(isWrong);
    if (isWrong) return;
    // Spreads the present `clientInfo` first, so that the name and other details stay beside the
    // new address. This comes before `goOn`, so the next step finds the address in the record.
    sale.add({ clientInfo: { ...sale.sellSimClientData().clientInfo, email } });
    goOn();
    track('Email_Input', 'email_data_continue');
  };

  return (
    <SaleFrame headerTitle="Документы на почту" step="email" testID={SCREEN}>
      <FormPage
        foot={
          <ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Continue')} title="Продолжить" />
        }
      >
        <FormTitle>Передай телефон клиенту для указания адреса электронной почты</FormTitle>
        <TextStyled>
          Уважаемый клиент, введите вашу электронной почту для получения документов.
        </TextStyled>
        <View>
          <TextInputDynamic
            autoCapitalize="none"
            autoCorrect={false}
            fieldTitle="Электронная почта"
            isError={isError}
            keyboardType="email-address"
            onChangeText={type}
            onFocus={() => track('Email_Input', 'email_input')}
            returnKeyType="done"
            testID={testId(SCREEN, 'TextInputDynamic')}
            value={email}
          />
          {isError && <FieldError>Укажите действительный адрес электронной почты</FieldError>}
        </View>
      </FormPage>
    </SaleFrame>
  );
});
