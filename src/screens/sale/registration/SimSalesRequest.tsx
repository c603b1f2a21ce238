/*
 * Sends a signed sale as the screen opens and shows a row for each card. The rows are worked out
 * at each render from the cards, the progress of the sending and the numbers that the QR screen
 * reported as paid or installed. Once a card is ready the seller can go on: the rows are summed up
 * into the sale record, where the result screen finds them.
 */
import { useState } from 'react';
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { handOutSummaryOf, summaryOf } from '../model/saleSummary';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { topUpAmount } from '../model/simCards';
import {
  processHandOutStatuses,
  processSimStatuses,
  type SimStatusRow,
} from '../model/simStatusRows';
import {
  isMonobrandChannel,
  ReadySimStatuses,
  SimQrScreenType,
  SimSellType,
} from '../model/simVocabulary';
import { ESimQrConfirmationPopup } from '../popups/ESimQrConfirmationPopup';
import { SignedSaleFrame } from '../shared/SaleFrame';
import { SimComponent } from './SimComponent';
import { useSaleSending } from './useSaleSending';

const ID = 'SimSalesRequest.SimSalesRequestComponent';

/** Registers a signed sale, and follows each of its cards. */
export const SimSalesRequest = withScreenshotProtection(function SimSalesRequest() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { isInternetOrders: isHandOut = false } = useSellerParams<'SimSalesRequest'>();
  const { permissions } = useTokenData();
  const sale = useSale();
  const data = useSaleData((whole) => whole);
  const handedOut = useAppSelector(({ orders }) => orders.scannedSIMcards);
  const isMonobrand = useAppSelector(({ sellSim }) => isMonobrandChannel(sellSim.channelName));
  // Marks by number, kept while this screen stays mounted beneath the QR screen.
  const [paidNumbers, setPaidNumbers] = useState<string[]>([]);
  const [installedNumbers, setInstalledNumbers] = useState<string[]>([]);

  const progress = useSaleSending({ isHandOut });
  // A hand-out takes its cards from the scanned ones in the store and needs only the bindings. A
  // sale takes them from its record, together with the whole progress and the seller's marks.
  const rows = isHandOut
    ? processHandOutStatuses(handedOut, progress.bindings)
    : processSimStatuses(data, { ...progress, paidNumbers, installedNumbers });
  const newNumbers = data.untemplatedSimData ?? [];

  const showPaymentCode = ({ msisdn, paymentQr, paymentCompleted }: SimStatusRow) => {
    // A number that is not among the new ones, such as that of a stock card, finds nothing here
    // and goes on without a price.
    const sim = newNumbers.find((one) => one.msisdn === msisdn);
    navigation.navigate('QrScreen', {
      type: SimQrScreenType.payment,
      image: paymentQr,
      msisdn,
      price: sim && topUpAmount(sim, isMonobrand),
      paymentCompleted,
      // Called later from another screen, so it adds to the latest list and not to the one of the
      // render that made it.
      onCompletePaymentPress: (paid) => setPaidNumbers((before) => [...before, paid]),
    });
  };

  const showESimCode = ({ msisdn, eSimQr, tariff, eSimInstalled }: SimStatusRow) =>
    navigation.navigate('QrScreen', {
      type: SimQrScreenType.eSim,
      image: eSimQr,
      msisdn,
      tariff,
      eSimInstalled,
      onESimInstalledPress: (installed) => setInstalledNumbers((before) => [...before, installed]),
    });

  const finish = () => {
    // Has to be in the record before the result opens: without a summary that screen counts 0
    // successes and tells of a failure.
    sale.add({ resultScreenData: isHandOut ? handOutSummaryOf(rows) : summaryOf(rows, progress) });
    navigation.navigate('SimSalesResultScreen');
  };

  const goOn = () => {
    // Confirming the popup runs `finish` too, so both ways end in the same step.
    if (newNumbers.some(({ simTypeId }) => simTypeId === SimSellType.eSIM)) {
      dispatch(showPopupAction({ name: POPUP_NAMES.ESIM_QR_CONFIRMATION_POPUP }));
    } else finish();
  };

  // One ready card is enough for the button, even while others are still waiting; with no rows
  // there is none.
  return (
    <SignedSaleFrame headerTitle="Результат" mainTitle="Регистрация продажи" testID={ID}>
      <FormPage
        foot={
          rows.some(({ status }) => ReadySimStatuses.includes(status)) && (
            <ButtonOneTap onPress={goOn} testID={testId(ID, 'ButtonOneTap')} title="Далее" />
          )
        }
      >
        {rows.map((row, index) => (
          <SimComponent
            isPaymentAllowed={checkPermission(permissions, SellerPermissions.KMR_PAYMENT_CREATE)}
            key={indexKey(index)}
            onESimPress={() => showESimCode(row)}
            onPaymentPress={() => showPaymentCode(row)}
            row={row}
            testID={testId(ID, `SimComponent${row.msisdn}`)}
          />
        ))}
      </FormPage>
      <ESimQrConfirmationPopup onConfirmPress={finish} testID={testId(ID, 'ESimPopup')} />
    </SignedSaleFrame>
  );
});
