/*
 * Tells whether the application for a transfer was accepted, and leads back to the main screen.
 * The outcome comes with the route, but the date in the success text is read from the transfer
 * record of the sale.
 */
import { reset } from '@/app/navigation/navigationService';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { useBackKey } from '@/app/navigation/useBackKey';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { CHECK_ADVICE, SENT_FOR_CHECK } from '../model/saleSummary';
import { useBroadbandQuestion } from '../questionnaire/useBroadbandQuestion';
import { dayInDigits } from './portingTime';
import { useMnpInfo } from './useMnpInfo';

/** How a transfer has ended. Its record stays until the next sale begins. */
export function MnpResultScreen() {
  const { success, resultTitle, resultInfo } = useSellerParams<'MnpResultScreen'>();
  const { portingDate } = useMnpInfo();
  const { askOr } = useBroadbandQuestion();
  // The way to the main screen is handed to askOr, along with the outcome, instead of being taken
  // directly. The back key shares this function, so it can't bypass that step.
  const finish = () => askOr(() => reset('MainScreen'), success);
  useBackKey(finish);

  // The texts of a failure may come with the route. Only a missing one gets the default; an empty
  // string would be shown as it is.
  const message = success
    ? {
        icon: icons.SuccessIcon,
        title: SENT_FOR_CHECK,
        mainText: `${CHECK_ADVICE} \n \n Информацию о ходе переноса номера абонент будет получать в SMS. Дата переноса - ${dayInDigits(portingDate)}.`,
      }
    : {
        icon: icons.SmthWentWrongIcon,
        title: resultTitle ?? 'Свяжись со службой поддержки и\u00a0повтори оформление заявки.',
        mainText: resultInfo ?? 'Не удалось оформить заявку',
      };

  return (
    <FullScreenInfo
      {...message}
      buttons={[{ buttonTitle: 'Готово', onPress: finish }]}
      screenWrapper={{ headerTitle: 'Результат', hideButtons: true }}
      testID="ResultScreen.FullScreenInfo"
    />
  );
}
