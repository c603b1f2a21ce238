import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { auth } from '@/api/groups/auth';
import { setValue } from '@/api/protectedStore';
import { enablePushService } from '@/api/pushMessages';
import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';
import { showErrorMessageAction } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  finishRegAction,
  setPhoneNumberAction,
} from '@/app/store/persistSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/ButtonOneTap';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

/** Holds the place of the sign-in, and lets a registered seller in by number and password. */
export function AuthorizationScreen() {
  const dispatch = useAppDispatch();
  const [phoneNumber, setPhoneNumber] = useState('');
  const [password, setPassword] = useState('');

  const signIn = async () => {
    const answer = await auth.loginWithPassword(phoneNumber, password).catch(() => undefined);
    const token = answer?.data?.token;
    if (!token) {
      dispatch(showErrorMessageAction('Вход не удался'));
      return;
    }
    await setValue('token', token);
    dispatch(setPhoneNumberAction(phoneNumber));
    dispatch(changeUserRoleAction(UserRole.SELLER));
    dispatch(finishRegAction());
    enablePushService();
  };

  return (
    <NotBuiltYetScreen title="Вход">
      <TextInput
        accessibilityLabel="Номер телефона"
        inputMode="numeric"
        maxLength={10}
        onChangeText={setPhoneNumber}
        placeholder="10 цифр после +7"
        style={styles.field}
        value={phoneNumber}
      />
      <TextInput
        accessibilityLabel="Пароль"
        onChangeText={setPassword}
        placeholder="Пароль"
        secureTextEntry
        style={styles.field}
        value={password}
      />
      <ButtonOneTap onPress={signIn} title="Войти" />
    </NotBuiltYetScreen>
  );
}

const styles = StyleSheet.create({
  field: {
    alignSelf: 'stretch',
    height: 56,
    marginBottom: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.verySlightBlue,
    fontSize: 15,
  },
});
