/*
 * Shows that a sale is paused for want of a connection, with one button to try again. The header's
 * closing button and the step back share one popup, which asks before the sale is given up.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { CancelSellingPopup } from '../popups/CancelSellingPopup';

/** A signed sale waits here for a connection; nothing of it has been sent. */
export function LossInternetScreen() {
  // The retry is a function in the route params, so whoever opens this screen decides what is sent
  // again.
  const { tryAgainAction } = useSellerParams<'LossInternet'>();
  // Must be the same name as `closingPopupName` below.
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_SIM_SELLING);
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Обновить', onPress: tryAgainAction }]}
      icon={icons.SmthWentWrongIcon}
      mainText="Возникли проблемы с соединением. Продолжи оформление договора, когда соединение будет восстановлено."
      screenWrapper={{
        headerTitle: 'Результат',
        hideBackButton: true,
        isShowRightButton: true,
        closingPopup: <CancelSellingPopup testID="LossInternetScreen.CancelSellingPopup" />,
        closingPopupName: POPUP_NAMES.CANCEL_SIM_SELLING,
      }}
      testID="LossInternetScreen.FullScreenInfo"
      title="Оформление договора приостановлено"
    />
  );
}
