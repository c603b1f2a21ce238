/*
 * Takes an email address, checks its form and asks the portal to send recovery instructions to it.
 * The answer is not shown here: the screen replaces itself with QivPasswordRecoveryResult and
 * hands over the address and whether the request succeeded.
 */
import { useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { EmailField } from '@/components/fields/EmailField';
import { emailOf } from '@/components/fields/email';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { validateEmail } from '@/components/text/textFormatters';
import { usePortalNavigation } from '../routes';
import { usePortalStep } from '../usePortalStep';

const SCREEN = 'QivPasswordRecoveryScreen';

/** Has the portal send a letter to somebody who has forgotten the password. */
export function QivPasswordRecoveryScreen() {
  const navigation = usePortalNavigation();
  const run = usePortalStep();
  const [email, setEmail] = useState('');
  const [isWrong, setWrong] = useState(false);

  const submit = () =>
    run(async (isStillOpen) => {
      // A truthy result of validateEmail means a fault, so the field is marked and no request is
      // sent.
      if (validateEmail(email)) return setWrong(true);
      const { error } = await apiCatalogue.qiv.qivPasswordRecovery(email);
      if (!isStillOpen()) return;
      // Only error 0 counts as success; any other value, or none, opens the same result screen
      // with success false.
      navigation.replaceSelf('QivPasswordRecoveryResult', { success: error === 0, email });
    });

  return (
    <ScreenWrapper
      backButton
      centeredMainTitle={false}
      headerTitle="Восстановление пароля"
      isShowRightButton={false}
      mainTitle="Введи email учетной записи на портале обучения QIV"
      testID={SCREEN}
    >
      <FormPage
        foot={<ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Submit')} title="Отправить" />}
        testID={testId(SCREEN, 'FormPage')}
      >
        <TextStyled>На email отправится инструкция по восстановлению пароля.</TextStyled>
        <EmailField
          isError={isWrong}
          onChangeText={(typed) => {
            // The state keeps what emailOf returns and not the raw text, so the field shows
            // exactly the string that will be sent.
            setEmail(emailOf(typed));
            setWrong(false);
          }}
          onSubmitEditing={submit}
          testID={testId(SCREEN, 'Email')}
          value={email}
        />
      </FormPage>
    </ScreenWrapper>
  );
}
