/*
 * Signs a user in to the training portal, or passes on to QivMain when the stored credentials are
 * already complete. QivStartScreen makes that choice once, at its first render, and shows the
 * Invitation form only if it does not forward. The form's signIn empties the stored account,
 * checks the two fields, awaits the login and acts on the answer after a pause. Since the screen
 * may be left during either wait, isStillWanted is asked again after each of them.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import { emptyPortalAccount } from '@/api/portalAccount';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import type { QivCredentials } from '@/app/store/persistSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import { type FieldHandle, TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { usePortalNavigation, usePortalParams } from './routes';
import { qivThroughBackendLoginHandlerAction, validateQivCredentials } from './shared/portalSignIn';
import { usePortalStep } from './usePortalStep';

const SCREEN = 'QivStartScreen';
/**
 * Milliseconds between the answer and its effect. During them a successful login shows the loader,
 * while a refused one leaves the form as it is until both fields are marked.
 */
const PAUSE_AFTER_ANSWER = 1000;

/**
 * An empty string counts as missing: with a login, a hash and an access token but refresh_token ''
 * the result is false, and the form is shown.
 */
const isComplete = ({ login, md5Hash, access_token, refresh_token }: QivCredentials) =>
  Boolean(login && md5Hash && access_token && refresh_token);

/** Invites to the training portal; who has an account goes straight on to it. */
export function QivStartScreen() {
  const navigation = usePortalNavigation();
  const staysOnForm = usePortalParams<'QivStart'>().staysOnForm;
  // The initializer runs once per mount and reads the store without subscribing. The choice
  // therefore stays the same when signIn later empties or fills the account under the mounted
  // form.
  const [isForwarding] = useState(
    () => !staysOnForm && isComplete(store.getState().persist.qivCredentials),
  );
  const open = useEffectEvent(() => {
    // No fromStartPage goes along here, so QivMain takes the stored tokens for old ones and has
    // them renewed before it opens a page.
    if (isForwarding) navigation.replaceSelf('QivMain');
    trackEvent('qiv', 'qiv_open');
  });
  // The empty list makes this run on mount only; the effect event still sees the current
  // navigation without being listed as a dependency.
  useEffect(() => open(), []);

  return (
    <ScreenWrapper headerTitle="" hideButtons testID={SCREEN}>
      {!isForwarding && <Invitation />}
    </ScreenWrapper>
  );
}

function Invitation() {
  const dispatch = useAppDispatch();
  const navigation = usePortalNavigation();
  const run = usePortalStep();
  const passwordField = useRef<FieldHandle>(null);
  const [login, setLogin] = useState('');
  const [password, setPassword] = useState('');
  const [isLoading, setLoading] = useState(false);
  // One flag marks both fields, whether they failed the check here or the login was refused.
  const [isWrong, setWrong] = useState(false);

  const signIn = () =>
    run(async (isStillWanted) => {
      trackEvent('qiv', 'login');
      setWrong(false);
      // Comes before the check of the fields, so an attempt that fails the check has already
      // dropped the account stored earlier.
      emptyPortalAccount();
      if (!validateQivCredentials(login, password)) {
        dispatch(showErrorMessageAction('Заполни логин и пароль данными учетной записи'));
        return setWrong(true);
      }
      const { phoneNumber = '' } = store.getState().user.userProfile;
      const attempt = { login, password, phoneNumber, source: SCREEN, isStillWanted } as const;
      const isSignedIn = await qivThroughBackendLoginHandlerAction(attempt);
      if (!isStillWanted()) return;
      // The form stays visible while the request runs. Only a successful login swaps it for the
      // loader, which then covers the pause until QivMain takes over.
      setLoading(isSignedIn);
      trackEvent('qiv', isSignedIn ? 'login_success' : 'login_error');
      // Not waited for: after a refusal the next try must not be left out.
      setTimeout(() => {
        // The pause is a second wait in which the screen can be left; without this check the timer
        // would still navigate away from wherever the user has gone. fromStartPage tells QivMain
        // that the tokens are new, so it skips the renewal.
        if (!isStillWanted()) return;
        if (isSignedIn) navigation.replaceSelf('QivMain', { fromStartPage: true });
        else setWrong(true);
      }, PAUSE_AFTER_ANSWER);
    });

  // Has to stay below the hooks: React needs the same hooks in the same order whether the loader
  // or the form is rendered.
  if (isLoading) return <Loader containerStyle={styles.loader} showLoader />;
  return (
    <FormPage testID={testId(SCREEN, 'FormPage')}>
      <TextStyled accessibilityRole="header" style={styles.title}>
        Стремись к большему!
      </TextStyled>
      <Image resizeMode="contain" source={icons.QIVLoading} style={styles.picture} />
      <TextStyled style={styles.centered}>
        Научись совершать больше продаж и получать больше прибыли.
      </TextStyled>
      <ButtonOneTap
        buttonStyle={styles.button}
        onPress={() => {
          navigation.navigate('QivRegister');
          trackEvent('qiv', 'qiv_register');
        }}
        testID={testId(SCREEN, 'Register')}
        title="Зарегистрироваться"
      />
      <TextStyled accessibilityRole="header" style={[styles.title, styles.smaller]}>
        Вход на портал обучения
      </TextStyled>
      <TextInputDynamic
        autoCapitalize="none"
        autoCorrect={false}
        fieldTitle="Логин"
        isError={isWrong}
        onChangeText={setLogin}
        onSubmitEditing={() => passwordField.current?.focus()}
        returnKeyType="next"
        submitBehavior="submit"
        testID={testId(SCREEN, 'Login')}
        value={login}
      />
      <PasswordInput
        fieldTitle="Пароль"
        isPasswordError={isWrong}
        onChangeText={setPassword}
        onSubmitEditing={signIn}
        ref={passwordField}
        returnKeyType="go"
        testID={testId(SCREEN, 'Password')}
        value={password}
        withSpace
      />
      <Pressable
        accessibilityRole="link"
        onPress={() => {
          navigation.navigate('QivPasswordRecovery');
          trackEvent('qiv', 'recover_pass_tap');
        }}
        style={styles.recovery}
        testID={testId(SCREEN, 'Recovery')}
      >
        <TextStyled style={styles.link}>Восстановить пароль</TextStyled>
      </Pressable>
      <ButtonOneTap
        buttonStyle={styles.button}
        onPress={signIn}
        testID={testId(SCREEN, 'SignIn')}
        title="Войти"
        type="secondary"
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  loader: { flex: 1 },
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 22, textAlign: 'center' },
  smaller: { marginTop: 8, fontSize: 18 },
  picture: { alignSelf: 'center', width: '100%', height: 140 },
  centered: { textAlign: 'center' },
  button: { marginBottom: 0 },
  recovery: { alignSelf: 'center', paddingVertical: 12, marginVertical: -10 },
  link: { textDecorationLine: 'underline' },
});
