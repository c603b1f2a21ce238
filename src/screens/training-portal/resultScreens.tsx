/*
 * Shows how a step of the training portal ended: registration, recovery of a password or the
 * setting of one. The first two screens read their outcome from the route's parameters, the third
 * stands for success alone. All of them hand their words to `Result`, where `success` picks both
 * the icon and what the button does.
 */
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { refusalText } from './registration/application';
import { usePortalNavigation, usePortalParams } from './routes';

interface ResultProps {
  success: boolean;
  title: string;
  text?: string;
  /** After a success it leads to the start, after a failure one step back. */
  button: string;
  testID: string;
}

function Result({ success, title, text, button, testID }: ResultProps) {
  // `toStart` resets the whole stack, so no way leads back to a finished form, while `goBack`
  // uncovers the screen below for another try. The right header button leads to the start in
  // either case.
  const { toStart, goBack } = usePortalNavigation();
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: button, onPress: success ? toStart : goBack }]}
      icon={success ? icons.SuccessIcon : icons.SmthWentWrongIcon}
      mainText={text}
      screenWrapper={{ hideBackButton: true, isShowRightButton: true, rightButtonAction: toStart }}
      testID={testID}
      title={title}
    />
  );
}

export function QivRegistrationResultScreen() {
  // `errors` is read after a failure only, where each known code gives a line of the text.
  const { success, email, errors } = usePortalParams<'QivRegistrationResult'>();
  return (
    <Result
      button={success ? 'Ясно' : 'Попробовать другой'}
      success={success}
      testID="QivRegistrationResultScreen"
      text={
        success
          ? `Мы отправили письмо со ссылкой для подтверждения регистрации на ${email}.`
          : refusalText(errors, email)
      }
      title={success ? 'Осталось подтвердить регистрацию' : 'Не удалось зарегистрироваться'}
    />
  );
}

export function QivPasswordRecoveryResultScreeen() {
  const { success, email } = usePortalParams<'QivPasswordRecoveryResult'>();
  const words = success
    ? `Письмо для восстановления пароля отправлено на ${email}.`
    : `Не удалось отправить письмо с инструкциями на ${email}.`;
  return (
    <Result
      button={success ? 'Ясно' : 'Попробовать снова'}
      success={success}
      testID="QivPasswordRecoveryResultScreeen"
      text={words}
      title={words}
    />
  );
}

/**
 * With `success` fixed, the button resets the stack to the start page.
 */
export const QivSetPasswordResultScreen = () => (
  <Result
    button="Авторизоваться"
    success
    testID="QivSetPasswordResultScreen"
    title="Регистрация успешно завершена"
  />
);
