/*
 * Shows the form that signs the seller in for work shifts. The login starts as the stored phone
 * number, and each field keeps its text together with its error mark. The button and the
 * keyboard's key on the password field both run signIn, which either marks the empty fields or
 * hands the two texts to loginToWfm. That function shows its own loader and error and sets the
 * signed-in state in the store, so nothing is awaited or caught here.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import { type FieldHandle, TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts } from '@/components/theme';
import { AuthScreenImage } from './AuthScreenImage';
import { loginToWfm } from './loginToWfm';

/**
 * Each edit builds a new field state, so typing removes the error mark at once.
 */
const typed = (value: string) => ({ value, isError: false });

/** The sign-in to the workforce-management system. */
export function WfmAuthScreen() {
  const dispatch = useAppDispatch();
  const phoneNumber = useAppSelector(({ persist }) => persist.phoneNumber);
  // The phone number is only the initial value: a later change of it in the store doesn't
  // overwrite what was typed.
  const [login, setLogin] = useState(typed(phoneNumber));
  const [password, setPassword] = useState(typed(''));
  // Lets the "next" key of the login field move the focus here without closing the keyboard.
  const passwordField = useRef<FieldHandle>(null);

  const signIn = () => {
    // The texts are passed on as typed, without trimming, so a single space counts as filled in.
    if (login.value && password.value) {
      Keyboard.dismiss();
      loginToWfm(login.value, password.value);
      return;
    }
    // Each field is judged by itself: with a login but no password, only the password is marked.
    // The values are kept, so the seller adds just what is absent.
    setLogin({ ...login, isError: !login.value });
    setPassword({ ...password, isError: !password.value });
    dispatch(showErrorMessageAction('Введи логин и пароль'));
  };

  return (
    <ScreenWrapper disableTouchable headerTitle="Смены" hideButtons testID="WfmAuthScreen">
      <FormPage foot={<ButtonOneTap onPress={signIn} title="Авторизоваться" />} isLong>
        <TextStyled accessibilityRole="header" style={styles.title} title>
          Управляй своими сменами
        </TextStyled>
        <AuthScreenImage testID="WfmAuthScreen.AuthScreenImage" />
        <TextStyled style={styles.hint}>
          Пожалуйста, авторизуйся, чтобы получить доступ к сменам
        </TextStyled>
        <TextStyled accessibilityRole="header" title>
          Вход на портал
        </TextStyled>
        <TextInputDynamic
          autoCapitalize="none"
          autoComplete="username"
          autoCorrect={false}
          fieldTitle="Email / Номер телефона"
          isError={login.isError}
          onChangeText={(value) => setLogin(typed(value))}
          onSubmitEditing={() => passwordField.current?.focus()}
          returnKeyType="next"
          submitBehavior="submit"
          value={login.value}
        />
        <PasswordInput
          autoComplete="current-password"
          fieldTitle="Пароль"
          isPasswordError={password.isError}
          onChangeText={(value) => setPassword(typed(value))}
          onSubmitEditing={signIn}
          ref={passwordField}
          returnKeyType="go"
          value={password.value}
        />
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 22, textAlign: 'center' },
  hint: { color: colors.darkGray, textAlign: 'center' },
});
