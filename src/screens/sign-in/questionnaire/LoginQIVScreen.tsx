/*
 * Collects a login and a password, has the portal sign-in try them through the back end, and goes
 * back with a message when they are accepted. The account is not handed back by navigation: it
 * lies in the store, where the questionnaire reads it. Local state holds the fields, the error
 * mark and the sending flag, and a look at the focus after the wait keeps an answer from acting on
 * a screen that was left.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { emptyPortalAccount } from '@/api/portalAccount';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import {
  qivThroughBackendLoginHandlerAction,
  validateQivCredentials,
} from '@/screens/training-portal/shared/portalSignIn';
import { useSignInNavigation, useSignInParams } from '../routes';

const SCREEN = 'LoginQIVScreen';

/** Takes a new seller's account of the training portal. */
export function LoginQIVScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const { phoneNumber = '' } = useSignInParams<'LoginQIVScreen'>();
  const [login, setLogin] = useState('');
  const [password, setPassword] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isSending, setSending] = useState(false);

  const save = async () => {
    trackEvent('Auth', 'sync_qiv');
    // Takes off the mark of the last attempt, so the fields do not look wrong while a new one is
    // under way.
    setWrong(false);
    // Comes before anything is sent: an empty password, for one, ends here with a message, both
    // fields marked and no request.
    if (!validateQivCredentials(login, password)) {
      dispatch(showErrorMessageAction('Заполни логин и пароль данными учетной записи'));
      setWrong(true);
      return;
    }
    setSending(true);
    // `isFocused` is passed as a function and not as its result, so it can be asked again once the
    // answer has come. A seller who has gone back by then must not get an account.
    const isSignedIn = await qivThroughBackendLoginHandlerAction({
      login,
      password,
      phoneNumber,
      source: 'LoginQivScreen',
      isStillWanted: navigation.isFocused,
    });
    // Stands before the look at the focus: a screen that is only covered by another stays mounted,
    // and its button would otherwise be disabled for good.
    setSending(false);
    // A seller who has left gets neither the step back, nor the message, nor the closing event.
    if (!navigation.isFocused()) return;
    if (isSignedIn) {
      navigation.goBack();
      dispatch(
        showErrorMessageAction({
          errorMessage: 'Учетная запись портала Qiv успешно добавлена',
          errorMessageColor: colors.infoMessage,
        }),
      );
    } else {
      // The reason is not worded here. One flag marks both fields, as it is not known here which
      // of them was wrong.
      setWrong(true);
    }
    trackEvent('Auth', isSignedIn ? 'sync_qiv_complete' : 'sync_qiv_error');
  };

  // Entering later means having no account now, so one that was kept is emptied before going back,
  // by the same call that the questionnaire's delete button makes.
  const postpone = () => {
    emptyPortalAccount();
    navigation.goBack();
    trackEvent('Auth', 'enter_qiv_later');
  };

  return (
    <ScreenWrapper
      backButton
      centeredMainTitle={false}
      headerTitle="Вход на портал обучения Qiv"
      isShowRightButton={false}
      mainTitle="Учетная запись на портале обучения Qiv"
      testID={SCREEN}
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap
              disabled={isSending}
              isLoading={isSending}
              onPress={save}
              testID={testId(SCREEN, 'SaveButton')}
              title="Сохранить и вернуться в анкету"
            />
            <ButtonOneTap
              onPress={postpone}
              testID={testId(SCREEN, 'LaterButton')}
              title="Войти позже"
              type="secondary"
            />
          </>
        }
        testID={testId(SCREEN, 'FormPage')}
      >
        <TextInputDynamic
          autoCapitalize="none"
          autoCorrect={false}
          fieldTitle="Логин"
          isError={isWrong}
          onChangeText={setLogin}
          testID={testId(SCREEN, 'Login')}
          value={login}
        />
        <PasswordInput
          fieldTitle="Пароль"
          isPasswordError={isWrong}
          onChangeText={setPassword}
          testID={testId(SCREEN, 'PasswordInput')}
          value={password}
          withSpace
        />
        <TextStyled style={styles.hint}>
          Если не помнишь логин и пароль от портала обучения Qiv, можно восстановить доступ позднее.
        </TextStyled>
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ hint: { color: colors.gray } });
