/*
 * Shows the client a summary of the transfer, takes the signature and sends the request. Checks
 * and the location come first, then the sale is completed with what they brought, and the request
 * is built from it. Any outcome of the request becomes the parameters of the result screen, so
 * success and failure take the same way out.
 */
import { StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { canSendNow } from '@/api/device/canSendNow';
import { getLocation } from '@/api/device/location';
import { failIfRefused } from '@/api/requestParts';
import { reset } from '@/app/navigation/navigationService';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber, unbroken } from '@/components/text/textFormatters';
import { fullNameOf, SignaturePage } from '../contract/SignaturePage';
import { isInformationOf } from '../model/saleRecord';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { useSaleStep } from '../useSaleStep';
import { dayInDigits, timeOf } from './portingTime';
import { failedTransfer, transferRequest } from './transferRequest';

/** What the client signs. */
function TransferSummary() {
  // The summary is drawn from whatever the sale holds: missing texts become empty and a missing
  // balance becomes 0. Of infoData only the first entry is used.
  const { clientInfo, mnpInfo = {}, infoData = [] } = useSaleData((whole) => whole);
  const { portingNumber = '', newPhoneNumber = '', portingDate = '' } = mnpInfo;
  const { rate = '', balance = 0 } = infoData[0] ?? {};
  const number = (digits: string) => (
    <TextStyled style={styles.number} title>
      {unbroken(formatToPhoneNumber(digits))}
    </TextStyled>
  );
  return (
    <TextStyled>
      {`${fullNameOf(clientInfo)}, ${dayInDigits(clientInfo?.birthDate)}.\nПеренос номера `}
      {number(portingNumber)}
      {'\nна SIM '}
      {number(newPhoneNumber)}
      {` ${rate}, ${balance}\u00a0₽ запланирован ${dayInDigits(portingDate)}, ${timeOf(portingDate)}`}
    </TextStyled>
  );
}

/** Takes the client's signature and sends the transfer, once: without an answer it counts as failed. */
export const MnpSignatureScreen = withScreenshotProtection(function MnpSignatureScreen() {
  const sale = useSale();
  const { track } = useSaleStep('signature');

  const sendTransfer = async (signature: string) => {
    // Asked first, so that nothing is located or stored when sending is not possible now.
    if (!(await canSendNow())) return;
    const geolocation = await getLocation();
    // The location can take a while, and the sale may be over by then; in that case nothing is
    // sent.
    if (!sale.isRunning()) return;
    // Has to come before the request, which is built from the sale's data and would otherwise lack
    // these two fields.
    sale.add({ geolocation, isInformation: isInformationOf(store.getState().sellSim.agreements) });
    await underLoader(async () => {
      // failIfRefused stands before the last step, so a refusal in the answer ends in
      // failedTransfer just as a lost request does. The outcome is therefore an object in both
      // cases, and the lines below need no catch.
      const outcome = await apiCatalogue.simcard
        .sellMnp(transferRequest(sale.sellSimClientData(), signature))
        .then(failIfRefused)
        .then(() => ({ success: true }), failedTransfer);
      // The answer may arrive after the sale has ended. The screen is then left alone, but the
      // result is still tracked.
      if (sale.isRunning()) reset('MnpResultScreen', outcome);
      track('Sales_Result', outcome.success ? 'sales_result_success' : 'sales_result_error');
    });
  };

  return (
    <SignaturePage
      buttonText="Подписать"
      contentHeight={100}
      mainTitle="Подпишите заявление о перенесении номера и договор"
      onSign={sendTransfer}
      summary={<TransferSummary />}
      testID="MnpSignatureScreen.SignatureComponent"
    />
  );
});

const styles = StyleSheet.create({ number: { fontSize: 15 } });
