import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import type { QrScreenParams } from '../model/saleRoutes';
import { summaryOf } from '../model/saleSummary';
import { useSale } from '../model/sellSimClientDataContext';
import { processSingleSimStatus, type SimStatusRow } from '../model/simStatusRows';
import {
  ErrorSimStatuses,
  NotReadySimStatuses,
  ReadySimStatuses,
  SimQrScreenType,
  SimType,
} from '../model/simVocabulary';
import { ESimQrConfirmationPopup } from '../popups/ESimQrConfirmationPopup';
import { useSimStatusPolling } from '../registration/useSimStatusPolling';
import { singleESimCode } from '../single-sale/singleSale';
import { QrContent } from './QrContent';

const SCREEN = 'QrScreen';
const BUTTON = testId(SCREEN, 'Button');

/** For a card of the registration's list: the seller confirms that the client is done with the code. */
function ConfirmButton({ code }: { code: QrScreenParams }) {
  const navigation = useSellerNavigation();
  const isPayment = code.type === SimQrScreenType.payment;
  const confirm = () => {
    if (isPayment && !code.paymentCompleted) code.onCompletePaymentPress?.(code.msisdn);
    if (!isPayment && !code.eSimInstalled) code.onESimInstalledPress?.(code.msisdn);
    navigation.goBack();
  };
  return (
    <ButtonOneTap
      onPress={confirm}
      testID={BUTTON}
      title={isPayment ? 'Пополнена' : 'Установлена'}
    />
  );
}

/** For the one card of a single sale: follows its status, and leads on to its eSIM or to the result. */
function OnwardButton({ givenRow, isPayment }: { givenRow: SimStatusRow; isPayment: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const sale = useSale();
  const statusResponse = useSimStatusPolling(givenRow.simId === undefined ? [] : [givenRow.simId]);
  const row = processSingleSimStatus(statusResponse, givenRow);

  const finish = () => {
    // Only a card that was bound has a code.
    const bindings = [{ msisdn: row.msisdn, response: {}, result: true }];
    sale.add({ resultScreenData: summaryOf([row], { bindings }) });
    navigation.navigate('SimSalesResultScreen');
  };
  const ask = () => dispatch(showPopupAction({ name: POPUP_NAMES.ESIM_QR_CONFIRMATION_POPUP }));

  // A code may still come until the last status, and not after it.
  const hasNext = row.eSimQr
    ? !ErrorSimStatuses.includes(row.status)
    : NotReadySimStatuses.includes(row.status);
  if (isPayment && row.type === SimType.ESim && hasNext) {
    return (
      <ButtonOneTap
        disabled={!row.eSimQr}
        isLoading={!row.eSimQr}
        onPress={() => navigation.push('QrScreen', singleESimCode(row))}
        testID={BUTTON}
        title="Получить eSIM"
      />
    );
  }
  // Before its outcome a card would be told as failed, and sold a second time.
  const isWaiting = !ReadySimStatuses.includes(row.status);
  return (
    <>
      <ButtonOneTap
        disabled={isWaiting}
        isLoading={isWaiting}
        onPress={isPayment ? finish : ask}
        testID={BUTTON}
        title="Завершить"
      />
      {!isPayment && (
        <ESimQrConfirmationPopup onConfirmPress={finish} testID={testId(SCREEN, 'ESimPopup')} />
      )}
    </>
  );
}

/** The code with which the client tops up a card or installs an eSIM. It stays as it was given. */
export const QrScreen = withScreenshotProtection(function QrScreen() {
  const code = useSellerParams<'QrScreen'>();
  const isPayment = code.type === SimQrScreenType.payment;
  return (
    <ScreenWrapper
      backButton
      headerTitle={isPayment ? 'Пополнение счета' : 'eSIM'}
      isShowRightButton={false}
      testID={SCREEN}
    >
      <QrContent code={code} testID={SCREEN} />
      {code.singleSimData ? (
        <OnwardButton givenRow={code.singleSimData.simStatus} isPayment={isPayment} />
      ) : (
        <ConfirmButton code={code} />
      )}
    </ScreenWrapper>
  );
});
