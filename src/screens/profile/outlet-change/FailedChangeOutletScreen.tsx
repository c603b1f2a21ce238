/*
 * Tells why the outlet was not changed and leads back to where the change was opened. Both buttons
 * leave the page, but just the one titled "Завершить" reports the event `store_name_stop`.
 */
import { trackEvent } from '@/app/analytics/analytics';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useWayOut } from './wayOut';

/** The seller goes on working in the same outlet as before. */
export function FailedChangeOutletScreen() {
  const { errorText } = useSellerParams<'FailedChangeOutletScreen'>();
  const { leave } = useWayOut();
  const finish = () => {
    trackEvent('Profile', 'store_name_stop');
    leave();
  };
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Завершить', onPress: finish }]}
      icon={icons.SmthWentWrongIcon}
      mainText={errorText || 'Произошел технический сбой. Попробуй еще раз.'}
      screenWrapper={{
        hideBackButton: true,
        isShowRightButton: true,
        // Wrapped, so that no argument of the press reaches `leave`, which takes params for the
        // screen it returns to.
        rightButtonAction: () => leave(),
      }}
      testID="FailedChangeOutletScreen"
      title="Не удалось изменить торговую точку"
    />
  );
}
