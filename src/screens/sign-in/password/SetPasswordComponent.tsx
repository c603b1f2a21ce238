/*
 * Lays out the choice of a new password: two controlled fields, the rule above them and one
 * button. Both values live in the parent, which compares and checks them on saving; here they are
 * only shown and passed up. The sole thing held here is a reference to the second field, used to
 * move the focus. The back button is hidden, so breaking off goes through the recovery popup.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { PasswordRecoveryPopup } from '../popups/PasswordRecoveryPopup';

interface SetPasswordComponentProps {
  password: string;
  setPassword: (password: string) => void;
  /**
   * Kept apart from `password`, so that the parent can tell a missing repetition from a differing
   * one.
   */
  passwordConfirmation: string;
  setPasswordConfirmation: (passwordConfirmation: string) => void;
  /** Marks both fields. */
  isPasswordError: boolean;
  /**
   * Called by the button and by the "done" key of the second field. It takes no arguments, as the
   * parent already holds both values.
   */
  savePassword: () => void;
  /** Dealers are addressed formally. */
  isDealer: boolean;
  testID?: string;
}

export function SetPasswordComponent({
  password,
  setPassword,
  passwordConfirmation,
  setPasswordConfirmation,
  isPasswordError,
  savePassword,
  isDealer,
  testID,
}: SetPasswordComponentProps) {
  // Lets the "next" key of the first field move on to the second. That field has
  // `submitBehavior="submit"`, which sends the event without blurring, so the keyboard need not
  // close in between. The optional call covers the time when nothing is mounted.
  const confirmation = useRef<FieldHandle>(null);
  return (
    <ScreenWrapper
      closingPopup={<PasswordRecoveryPopup testID={testId(testID, 'PasswordRecoveryPopup')} />}
      closingPopupName={POPUP_NAMES.RECOVERY_PASSWORD}
      headerTitle=""
      hideBackButton
      mainTitle={`${isDealer ? 'Придумайте' : 'Придумай'} пароль`}
      testID={testID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            onPress={savePassword}
            testID={testId(testID, 'SaveButton')}
            title="Далее"
          />
        }
      >
        <TextStyled style={styles.centered} testID={testId(testID, 'Rule')}>
          10 и более символов. Обязательно: заглавные и строчные буквы, цифры и знаки
        </TextStyled>
        <PasswordInput
          autoComplete="new-password"
          fieldTitle="Пароль"
          isPasswordError={isPasswordError}
          onChangeText={setPassword}
          onSubmitEditing={() => confirmation.current?.focus()}
          returnKeyType="next"
          submitBehavior="submit"
          testID={testId(testID, 'PasswordInput')}
          value={password}
        />
        <PasswordInput
          autoComplete="new-password"
          fieldTitle="Подтверждение пароля"
          isPasswordError={isPasswordError}
          onChangeText={setPasswordConfirmation}
          onSubmitEditing={savePassword}
          ref={confirmation}
          returnKeyType="done"
          testID={testId(testID, 'PasswordConfirmationInput')}
          value={passwordConfirmation}
        />
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ centered: { textAlign: 'center' } });
