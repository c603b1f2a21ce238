/*
 * Holds the screens that tell a dealer how signing in, registering or recovering a password has
 * ended. Most hand their texts and buttons to a shared notice, and an address, where one is shown,
 * comes from the params of the route. The screens differ mainly in where their buttons lead: back
 * to the sign-in in the stack, to a new stack, or on to a request for a recovery letter, which
 * itself picks the next screen.
 */
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { ASK_SUPPORT, requestRecoveryLetter } from '../password/recoveryLetter';
import {
  type AuthorizationNavigation,
  useAuthorizationNavigation,
  useAuthorizationParams,
} from '../routes';
import { DealerNotice } from './DealerNotice';

/**
 * Takes the navigation and returns the handler, so the call can stand right in a button's props. A
 * sign-in that is still in the stack is returned to as it was, unlike after the reset below.
 */
const backToSignIn = (navigation: AuthorizationNavigation) => () =>
  navigation.popTo('DealerAuthorizationScreen');

/** To an empty sign-in, from which no way leads back into what was given up. */
const toNewSignIn = (navigation: AuthorizationNavigation) => () =>
  navigation.reset({ index: 0, routes: [{ name: 'DealerAuthorizationScreen' }] });

export function DealerPasswordExpiredScreenContainer() {
  const navigation = useAuthorizationNavigation();
  const { email } = useAuthorizationParams<'DealerPasswordExpiredScreen'>();
  // The event tells of the press, not of a sent letter. The outcome needs no handling here, since
  // the request itself opens the next screen or shows the error.
  const changePassword = () => {
    trackEvent('Auth', 'dealer_change_pass');
    // The word is in the genitive because the next screen sets it into its own sentences: 'Письмо
    // для смены пароля отправлено'.
    requestRecoveryLetter(email, 'смены', navigation);
  };
  return (
    <DealerNotice
      closeButton={{ text: 'Закрыть', onPress: toNewSignIn(navigation) }}
      image={icons.SmthWentWrongIcon}
      mainButton={{ text: 'Сменить пароль', onPress: changePassword }}
      name={POPUP_NAMES.DEALER_PASSWORD_EXPIRED}
      text={`Мы отправим ссылку для смены пароля на адрес ${email}`}
      title="Срок действия пароля истек"
    />
  );
}

/**
 * Opened once the request for a letter has succeeded. It has no main button, so the notice draws
 * its layout with a single one.
 */
export function DealerSendRecoveryLetterScreenContainer() {
  const navigation = useAuthorizationNavigation();
  // The text must fit between 'для' and 'пароля' in both the title and the message.
  const { email, recoveryText } = useAuthorizationParams<'DealerSendRecoveryLetterScreen'>();
  return (
    <DealerNotice
      closeButton={{ text: 'Закрыть', onPress: backToSignIn(navigation) }}
      image={icons.SuccessIcon}
      name={POPUP_NAMES.SEND_RECOVERY_PASSWORD_LETTER}
      text={`Мы отправили вам ссылку для ${recoveryText} пароля на адрес ${email}`}
      title={`Письмо для ${recoveryText} пароля отправлено`}
    />
  );
}

/**
 * Takes the place of the screen that asked for a letter to a staff address. It needs no params, as
 * its text names no address.
 */
export function DealerNotAvailableRecoveryPasswordScreenContainer() {
  const navigation = useAuthorizationNavigation();
  return (
    <DealerNotice
      closeButton={{ text: 'Закрыть', onPress: toNewSignIn(navigation) }}
      image={icons.SmthWentWrongIcon}
      name={POPUP_NAMES.DEALER_RECOVERY_PASSWORD_NOT_AVAILABLE}
      text={ASK_SUPPORT}
      title="Не удалось восстановить пароль"
    />
  );
}

export function DealerFailedRegistrationScreenContainer() {
  const navigation = useAuthorizationNavigation();
  return (
    <DealerNotice
      closeButton={{ text: 'Прервать регистрацию', onPress: toNewSignIn(navigation) }}
      image={icons.SmthWentWrongIcon}
      mainButton={{
        text: 'Вернуться в анкету',
        // Goes back to the form that is still in the stack, with what was filled in there, whereas
        // the other button resets the stack and gives the form up.
        onPress: () => navigation.popTo('DealerProfileScreen'),
      }}
      name={POPUP_NAMES.DEALER_FAILED_REGISTRATION}
      text="Произошел технический сбой"
      title="Не удалось зарегистрироваться"
    />
  );
}

export function DealerAccountAlreadyExistScreenContainer() {
  const navigation = useAuthorizationNavigation();
  const { email } = useAuthorizationParams<'DealerAccountAlreadyExistScreen'>();
  return (
    <DealerNotice
      closeButton={{ text: 'Закрыть', onPress: backToSignIn(navigation) }}
      image={icons.SmthWentWrongIcon}
      mainButton={{
        text: 'Восстановить пароль',
        // A sent letter opens its confirmation above this screen; a staff address has this screen
        // replaced instead.
        onPress: () => requestRecoveryLetter(email, 'восстановления', navigation),
      }}
      name={POPUP_NAMES.DEALER_ACCOUNT_ALREADY_EXIST}
      text={`Вы можете восстановить пароль. Мы отправим ссылку для восстановления пароля на адрес ${email}`}
      title={`Аккаунт ${email} уже зарегистрирован`}
    />
  );
}

/**
 * Drawn without the shared notice, so the popup and the handling of the back key that come with it
 * do not apply here. The back button is hidden, and the one button given leads to the sign-in.
 */
export function DealerRegistrationApplicationAcceptedScreenContainer() {
  const navigation = useAuthorizationNavigation();
  const { email } = useAuthorizationParams<'DealerRegistrationApplicationAcceptedScreen'>();
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Вернуться к авторизации', onPress: backToSignIn(navigation) }]}
      icon={icons.LaterUpdateIcon}
      mainText={`После подтверждения регистрации вы получите письмо на ${email}.`}
      screenWrapper={{ hideBackButton: true }}
      testID="DealerRegistrationApplicationAcceptedScreen"
      title="Ваша заявка принята"
    />
  );
}
