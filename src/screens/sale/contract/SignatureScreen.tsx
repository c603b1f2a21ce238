/*
 * Takes the client's signature, stores the signed record in the sale and moves on to the screen
 * that registers or charges it. The signature comes from SignaturePage through onSign, is joined
 * with the agreements from the store and the device's location, and is reduced by signedRecordOf
 * to the record that is kept. routeAfterSigning then picks the next screen, which replaces the
 * navigation state. The row above the button only shows the cards and changes nothing in the sale.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { getLocation } from '@/api/device/location';
import { useLatestOnly } from '@/api/latestOnly';
import { useTokenData } from '@/api/tokenClaims';
import { reset } from '@/app/navigation/navigationService';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { signedCardsOf } from '../model/signedCards';
import { useSaleStep } from '../useSaleStep';
import { fullNameOf, SignaturePage } from './SignaturePage';
import { cardsTextOf, routeAfterSigning, signedRecordOf } from './signedSale';

const SCREEN = 'SignatureScreen';

/** The client signs a sale or a hand-out; from here there is no way back to its steps. */
export const SignatureScreen = withScreenshotProtection(function SignatureScreen() {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const data = useSaleData((whole) => whole);
  const { track } = useSaleStep('signature');
  const { permissions } = useTokenData();
  const { agreements, channelName } = useAppSelector(({ sellSim }) => sellSim);
  const scannedSIMcards = useAppSelector(({ orders }) => orders.scannedSIMcards);
  const signings = useLatestOnly();
  // One list feeds both the summary line and the SimCardSummary screen, so the client sees the
  // same cards in both places.
  const simCards = signedCardsOf(data, scannedSIMcards);

  const sign = async (signature: string) => {
    // Taken before the wait for the location, so that after it the handler can tell whether this
    // signing is still the one that counts.
    const counts = signings.begin();
    const geolocation = await getLocation();
    // The sale may have ended during the wait; going on would write client data into it and reset
    // navigation under the seller.
    if (!counts() || !sale.isRunning()) return;
    const { isInternetOrders } = data;
    sale.setSellSimClientData(signedRecordOf(data, { signature, agreements, geolocation }));
    // Works on the data of the render in which the client signed, not on the record written just
    // above.
    const route = routeAfterSigning(data, { permissions, channelName });
    reset(route, isInternetOrders ? { isInternetOrders } : undefined);
    if (!isInternetOrders) track('Signature', 'signature_make');
  };
  const showCards = () => {
    navigation.navigate('SimCardSummary', { simCards });
    track('Signature', 'show_sim_data_tap');
  };

  return (
    <SignaturePage
      buttonText="Готово"
      contentHeight={60}
      mainTitle="Подписание договора клиентом"
      onSign={sign}
      summary={`${fullNameOf(data.clientInfo)}, ${cardsTextOf(simCards)}`}
      testID={SCREEN}
    >
      <Pressable
        accessibilityRole="button"
        onPress={showCards}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        testID={testId(SCREEN, 'SimCardSummary')}
      >
        <TextStyled style={style.textTitle}>Информация о SIM</TextStyled>
        <Image source={icons.ChevronRightBlackIcon} />
      </Pressable>
    </SignaturePage>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginBottom: 8,
  },
  pressed: { opacity: 0.5 },
});
