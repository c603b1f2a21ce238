/*
 * Lets the user choose a new password after following a link from a letter. On submit the two
 * entries are compared locally, then the request_id and token read from the link are sent with the
 * password. An accepted password leads to the result screen, a refused one to a message built from
 * the portal's reasons, with the form left open for another try.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { showErrorMessageAction, toggleIsQivRecoveryPassword } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { usePortalNavigation, usePortalParams } from '../routes';
import { usePortalStep } from '../usePortalStep';
import { entryFault, passwordRefusalText, requestOfLink } from './newPassword';

const SCREEN = 'QivSetPasswordScreen';

/** Where the link of one of the portal's letters leads. */
export function QivSetPasswordScreen() {
  const dispatch = useAppDispatch();
  const navigation = usePortalNavigation();
  const run = usePortalStep();
  // Without a link the url is empty, and requestOfLink then gives an empty request_id and token
  // instead of throwing.
  const url = usePortalParams<'QivSetPasswordScreen'>().link?.url ?? '';
  const confirmationField = useRef<FieldHandle>(null);
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [isWrong, setWrong] = useState(false);
  // Called on both ways out, after an accepted password and by the right header button, but not
  // after a refusal.
  const forgetLink = () => dispatch(toggleIsQivRecoveryPassword({ value: false }));

  const submit = () =>
    run(async (isStillOpen) => {
      const fault = entryFault(password, confirmation);
      // Set anew at each submit, so marks from an earlier attempt vanish once both entries agree.
      // A refusal by the portal shows a message but marks no field.
      setWrong(fault !== undefined);
      if (fault) return dispatch(showErrorMessageAction(fault));
      const change = { ...requestOfLink(url), password };
      const { error, message } = await apiCatalogue.qiv.qivSetPassword(change);
      // Stands before the check for an open screen: the password is changed by now, so the link is
      // done with even if the user has left. Navigation and messages do need the screen.
      if (error === 0) forgetLink();
      if (!isStillOpen()) return;
      if (error === 0) navigation.replaceSelf('QivSetPasswordResultScreen');
      else dispatch(showErrorMessageAction(passwordRefusalText(message)));
    });

  return (
    <ScreenWrapper
      headerTitle=""
      hideBackButton
      mainTitle="Придумай пароль"
      rightButtonAction={() => {
        forgetLink();
        navigation.toStart();
      }}
      testID={SCREEN}
    >
      <FormPage
        foot={<ButtonOneTap onPress={submit} testID={testId(SCREEN, 'Submit')} title="Далее" />}
        testID={testId(SCREEN, 'FormPage')}
      >
        <TextStyled style={styles.rules}>
          10 и более символов. Обязательно: заглавные и строчные буквы, цифры и знаки
        </TextStyled>
        <PasswordInput
          fieldTitle="Пароль"
          isPasswordError={isWrong}
          onChangeText={setPassword}
          onSubmitEditing={() => confirmationField.current?.focus()}
          returnKeyType="next"
          submitBehavior="submit"
          testID={testId(SCREEN, 'Password')}
          value={password}
          withSpace
        />
        <PasswordInput
          fieldTitle="Подтверждение пароля"
          isPasswordError={isWrong}
          onChangeText={setConfirmation}
          onSubmitEditing={submit}
          ref={confirmationField}
          returnKeyType="done"
          testID={testId(SCREEN, 'Confirmation')}
          value={confirmation}
          withSpace
        />
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ rules: { textAlign: 'center' } });
