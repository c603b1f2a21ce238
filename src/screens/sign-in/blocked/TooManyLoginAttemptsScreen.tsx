/*
 * Offers a single way on once the password attempts are used up: asking for a recovery code for
 * the number in the route params. What the request brings decides the next screen.
 */
import { trackEvent } from '@/app/analytics/analytics';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { requestRecoveryCode } from '../recoveryCode';
import { useSignInNavigation, useSignInParams } from '../routes';

/** The password attempts are used up: only a new password leads on. */
export function TooManyLoginAttemptsScreen() {
  const navigation = useSignInNavigation();
  const { phoneNumber = '' } = useSignInParams<'TooManyLoginAttemptsScreen'>();

  const resetPassword = () => {
    trackEvent('Auth', 'reset_password');
    // Passing `navigate` leaves this screen beneath the next one, whereas the password screen
    // passes `replace`.
    requestRecoveryCode(phoneNumber, navigation.navigate);
  };

  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Сбросить пароль', onPress: resetPassword }]}
      icon={icons.SmthWentWrongIcon}
      mainText="Закончились попытки ввода пароля."
      testID="TooManyLoginAttemptsScreen"
      title="Необходимо сбросить пароль"
    />
  );
}
