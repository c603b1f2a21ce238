/*
 * Confirms a finished registration and offers one button, which reports an event and moves on by
 * the role kept in the store.
 */
import { trackEvent } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { store } from '@/app/store/store';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useSignInNavigation } from '../routes';

/** A seller is registered and chooses a password next; a dealer has done that, and signs in. */
export function SuccessfulRegistrationScreen() {
  const navigation = useSignInNavigation();

  const goOn = () => {
    // Read at the press and not while rendering, so the screen needs no subscription to the store.
    if (store.getState().persist.userRole === UserRole.DEALER) {
      trackEvent('Auth', 'dealer_create_pass_enter');
      navigation.popTo('DealerAuthorizationScreen');
    } else {
      trackEvent('Auth', 'successful_signIn');
      // Replacing takes this screen off the stack, so that going back doesn't return to it.
      navigation.replace('SetPassword');
    }
  };

  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Авторизоваться', onPress: goOn }]}
      icon={icons.SuccessIcon}
      screenWrapper={{ hideBackButton: true }}
      testID="SuccessfulRegistrationScreen"
      title="Регистрация успешно завершена"
    />
  );
}
