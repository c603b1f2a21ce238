/*
 * Draws the dealer's sign-in form from the values it is given and keeps no form state of its own.
 * What is typed goes to the parent's handlers and comes back as the new value, so a parent that
 * ignores a change leaves the field as it was. The keyboard leads from the address to the password
 * and from there to entering. The environment switch is drawn only in a configuration that is not
 * a release.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getConfig } from '@/app/store/activeConfig';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PhonCallButtonComponent } from '@/components/buttons/PhonCallButtonComponent';
import { PasswordInput } from '@/components/fields/PasswordInput';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { SupportPopup } from '@/screens/support/popups/SupportPopup';
import { DealerEmailField } from './DealerEmailField';
import { DealerEnvironmentSwitch } from './DealerEnvironmentSwitch';
import type { InputFieldState } from './inputField';
import { RoleSwitcher } from './RoleSwitcher';

/**
 * Prefix of the test ids on this screen; changing it renames those of the fields, the button and
 * the support popup.
 */
const ID = 'DealerAuthorizationScreen';

interface DealerAuthorizationScreenComponentProps {
  /**
   * The error flag only marks the field: no fault text appears below the address, because
   * isFaultTold is not passed on.
   */
  email: InputFieldState;
  password: InputFieldState;
  /**
   * Gets the raw text; the parent may format it, and the field then shows the formatted value.
   */
  handleChangeEmail: (text: string) => void;
  handleChangePassword: (text: string) => void;
  /**
   * Called by the link on the left below the fields; where it leads is the parent's decision.
   */
  handleForgotDealerPassword: () => void;
  handlePressRegistrationBtn: () => void;
  /**
   * Wired both to the button and to the done key of the password field. Neither path is held back
   * here against repeated presses, so the handler has to cope with them itself.
   */
  handleEnter: () => void;
}

export function DealerAuthorizationScreenComponent({
  email,
  password,
  handleChangeEmail,
  handleChangePassword,
  handleForgotDealerPassword,
  handlePressRegistrationBtn,
  handleEnter,
}: DealerAuthorizationScreenComponentProps) {
  // Lets the next key of the address field move the focus to the password. The handle is null
  // until that field is mounted, hence the optional call. The address field uses the submit
  // behaviour that doesn't blur it, so the keyboard needn't close in between.
  const passwordField = useRef<FieldHandle>(null);
  return (
    <ScreenWrapper
      centeredMainTitle={false}
      headerTitle=""
      left={<PhonCallButtonComponent invertedColor screenName="Auth" />}
      mainTitle="Авторизация дилера"
      right={<RoleSwitcher />}
      testID={ID}
    >
      <FormPage
        foot={<ButtonOneTap onPress={handleEnter} testID={testId(ID, 'Enter')} title="Войти" />}
      >
        <DealerEmailField
          autoComplete="username"
          isError={email.isError}
          onChangeText={handleChangeEmail}
          onSubmitEditing={() => passwordField.current?.focus()}
          returnKeyType="next"
          submitBehavior="submit"
          testID={testId(ID, 'Email')}
          value={email.value}
        />
        <PasswordInput
          autoComplete="current-password"
          fieldTitle="Пароль"
          isPasswordError={password.isError}
          onChangeText={handleChangePassword}
          onSubmitEditing={handleEnter}
          ref={passwordField}
          returnKeyType="done"
          testID={testId(ID, 'PasswordInput')}
          value={password.value}
        />
        <View style={styles.links}>
          <ButtonOneTap buttonStyle={styles.link} onPress={handleForgotDealerPassword}>
            <TextStyled style={styles.underlined}>Забыли пароль?</TextStyled>
          </ButtonOneTap>
          <ButtonOneTap buttonStyle={styles.link} onPress={handlePressRegistrationBtn}>
            <TextStyled style={style.textTitle}>Регистрация</TextStyled>
          </ButtonOneTap>
        </View>
      </FormPage>
      {!getConfig(true).isRelease && <DealerEnvironmentSwitch />}
      <SupportPopup
        isDealer
        screenName="Dealer_Authorization_Screen"
        testID={testId(ID, 'SupportPopup')}
      />
    </ScreenWrapper>
  );
}

/**
 * The links wrap onto two rows if they don't fit side by side, for instance with enlarged text,
 * and each keeps a height of at least 44 for the finger.
 */
const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: -8 },
  link: { minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
