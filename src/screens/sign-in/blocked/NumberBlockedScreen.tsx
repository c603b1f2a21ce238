import { useState } from 'react';
import { clearUserData } from '@/api/sessionClearing';
import { reset } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { withLoader } from '@/app/store/underLoader';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { formatToPhoneNumber, setSpace, unbroken } from '@/components/text/textFormatters';
import { endSession } from '../endSession';
import { useSignInParams } from '../routes';

/** The screen is left first: who is shut out need not watch the clearing. */
async function signInAndClear() {
  reset('Authorization');
  await clearUserData();
}

/** The end of a sign-in that cannot go on: the seller or the number is blocked, here or for a while. */
export function NumberBlockedScreen() {
  const params = useSignInParams<'NumberBlocked'>();
  // The way out empties the number while the screen is still seen.
  const [phoneNumber] = useState(() =>
    unbroken(formatToPhoneNumber(store.getState().persist.phoneNumber)),
  );
  const frame = { screenWrapper: { hideBackButton: true }, testID: 'NumberBlockedScreen' };

  if (params.type === 'tryLater') {
    return (
      <FullScreenInfo
        {...frame}
        buttons={[{ buttonTitle: 'Завершить', onPress: endSession }]}
        icon={icons.LaterUpdateIcon}
        mainText={setSpace(params.description ?? '')}
        title={params.title}
      />
    );
  }
  const isElsewhereWelcome = params.type === 'noDealer';
  return (
    <FullScreenInfo
      {...frame}
      buttons={
        isElsewhereWelcome
          ? [
              {
                buttonTitle: 'Зарегистрироваться заново',
                onPress: () => withLoader(signInAndClear),
              },
              { buttonTitle: 'Закрыть', buttonType: 'secondary', onPress: endSession },
            ]
          : [{ buttonTitle: 'Закрыть', onPress: signInAndClear }]
      }
      icon={icons.SmthWentWrongIcon}
      mainText={
        isElsewhereWelcome
          ? `С номером ${phoneNumber} можно зарегистрироваться в другой торговой точке, если место работы изменилось.`
          : `Для пользователя с номером ${phoneNumber} приложение недоступно.`
      }
      title="Пользователь заблокирован"
    />
  );
}
