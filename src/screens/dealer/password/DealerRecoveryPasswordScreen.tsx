/*
 * Asks for an e-mail address and passes it on to the request for a recovery letter. The text of
 * the field and its fault share one state, which is renewed on typing and checked again on
 * sending, be it by the button or by the keyboard's key. The request chooses the next screen; this
 * one only clears its field after a success.
 */
import { useState } from 'react';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatEmail, validateEmail } from '@/components/text/textFormatters';
import { useAuthorizationNavigation } from '../routes';
import { DealerEmailField } from '../sign-in/DealerEmailField';
import { changedField, EMPTY_FIELD } from '../sign-in/inputField';
import { requestRecoveryLetter } from './recoveryLetter';

const ID = 'DealerRecoveryPasswordScreen';

/** Who has forgotten the password names the address to which a link shall go. */
export function DealerRecoveryPasswordScreenContainer() {
  const navigation = useAuthorizationNavigation();
  const [email, setEmail] = useState(EMPTY_FIELD);

  // The validator answers with a truthy value when the address is faulty, not when it is good.
  const handleChangeEmail = (text: string) =>
    setEmail(changedField(email, formatEmail(text), validateEmail(text)));

  const handleSendButtonPress = async () => {
    // Checks the stored value and not the error flag, so a field that nobody has touched is
    // checked too. A fault marks the field and no request is made.
    if (validateEmail(email.value)) return setEmail({ ...email, isError: true });
    const isSent = await requestRecoveryLetter(email.value, 'восстановления', navigation);
    // After a failed request the address stays, so that it can be sent again. After a success this
    // screen still lies under the confirmation, and coming back to it finds an empty field.
    if (isSent) setEmail(EMPTY_FIELD);
  };

  return (
    <ScreenWrapper
      backButton
      headerTitle="Восстановление пароля"
      isShowRightButton={false}
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            onPress={handleSendButtonPress}
            testID={testId(ID, 'Send')}
            title="Отправить"
          />
        }
      >
        <TextStyled>
          Укажите адрес электронной почты и мы отправим вам ссылку для восстановления пароля
        </TextStyled>
        <DealerEmailField
          isError={email.isError}
          isFaultTold={email.isError}
          onChangeText={handleChangeEmail}
          onSubmitEditing={handleSendButtonPress}
          returnKeyType="send"
          testID={testId(ID, 'Email')}
          value={email.value}
        />
      </FormPage>
    </ScreenWrapper>
  );
}
