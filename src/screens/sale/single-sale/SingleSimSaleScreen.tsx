/*
 * Shows the sale of one card as a status card with a single button for the next action. The sale
 * data and the sending progress are turned into rows, and the first row is drawn; until there is
 * one, the frame stays empty. buttonOf picks the action for the row, and goOn stores a summary in
 * the sale before it opens the result screen or the QR screen.
 */
import { useEffect } from 'react';
import { settings } from '@/app/config/settings';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { log } from '@/platform/log';
import { summaryOf } from '../model/saleSummary';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { topUpAmount } from '../model/simCards';
import { getSingleSimStatusText } from '../model/simStatusLook';
import { processSimStatuses, type SimStatusRow } from '../model/simStatusRows';
import { isMonobrandChannel, StatusScreenButton } from '../model/simVocabulary';
import { SimStatusCard } from '../registration/SimStatusCard';
import { useSaleSending } from '../registration/useSaleSending';
import { SignedSaleFrame } from '../shared/SaleFrame';
import { buttonOf, singleESimCode, singlePaymentCode } from './singleSale';

const SCREEN = 'SingleSimSaleScreen';

const TITLES = {
  [StatusScreenButton.Payment]: 'Пополнить',
  [StatusScreenButton.ESim]: 'Получить eSIM',
  [StatusScreenButton.Finish]: 'Завершить',
};

interface SingleCardProps {
  row: SimStatusRow;
  onPress: (buttonType: StatusScreenButton, row: SimStatusRow) => void;
}

/**
 * Waiting disables the button whatever its kind, but the spinner is kept for a payment whose code
 * has not come yet. A templated card that is not ready gets a disabled "Завершить" without a
 * spinner.
 */
function SingleSimSaleComponent({ row, onPress }: SingleCardProps) {
  const { buttonType, isWaiting } = buttonOf(row);
  return (
    <FormPage
      foot={
        <ButtonOneTap
          disabled={isWaiting}
          isLoading={isWaiting && buttonType === StatusScreenButton.Payment}
          onPress={() => onPress(buttonType, row)}
          testID={testId(SCREEN, 'Button')}
          title={TITLES[buttonType]}
        />
      }
    >
      <SimStatusCard
        row={row}
        statusText={getSingleSimStatusText(row.type, row.status, settings.paymentSite)}
        testID={testId(SCREEN, 'SimComponent')}
      />
    </FormPage>
  );
}

/** Registers the one card that an employee of the operator sells; a new number is always topped up. */
export const SingleSimSaleScreen = withScreenshotProtection(function SingleSimSale() {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const data = useSaleData((whole) => whole);
  const isMonobrand = useAppSelector(({ sellSim }) => isMonobrandChannel(sellSim.channelName));
  // The first entry without an error. With no list, or with errors alone, it is undefined: the
  // retry then leads to the request screen instead of back here, and the payment code gets no
  // price.
  const sim = data.untemplatedSimData?.find(({ isError }) => !isError);
  // A stock card has no top-up to lose, and is tried again like any other sale.
  const progress = useSaleSending({ isTopUp: true, retryRoute: sim ? SCREEN : 'SimSalesRequest' });
  const rows = processSimStatuses(data, progress);

  // Tied to the count, so a redraw with the same number of rows does not log again. Extra rows are
  // logged but not drawn.
  useEffect(() => {
    if (rows.length > 1) log.warn('Single Sim Error: multiple statuses');
  }, [rows.length]);

  // The summary goes into the sale before any of the three routes opens, so the next screen finds
  // it there. The last branch is the payment.
  const goOn = (buttonType: StatusScreenButton, row: SimStatusRow) => {
    sale.add({ resultScreenData: summaryOf(rows, progress) });
    if (buttonType === StatusScreenButton.Finish) navigation.navigate('SimSalesResultScreen');
    else if (buttonType === StatusScreenButton.ESim)
      navigation.navigate('QrScreen', singleESimCode(row));
    else
      navigation.navigate('QrScreen', singlePaymentCode(row, sim && topUpAmount(sim, isMonobrand)));
  };

  return (
    <SignedSaleFrame headerTitle="Результат" mainTitle="Регистрация продажи" testID={SCREEN}>
      {rows[0] && <SingleSimSaleComponent onPress={goOn} row={rows[0]} />}
    </SignedSaleFrame>
  );
});
