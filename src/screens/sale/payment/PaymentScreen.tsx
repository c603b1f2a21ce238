/*
 * Offers the sale's cards with new numbers for top-up and hands the choice to the registration
 * step. The choice lives in this component as a list of numbers and reaches the sale only when the
 * button is pressed, as needPayment on each card. Cards that failed are shown but can't be chosen.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Checkbox } from '@/components/controls/Checkbox';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { getSimServicesCost } from '../model/simCards';
import { getPaymentSimIconColor } from '../model/simStatusLook';
import { isMonobrandChannel } from '../model/simVocabulary';
import { saleLook } from '../order/saleLook';
import { CardFacts } from '../registration/SimStatusCard';
import { SignedSaleFrame } from '../shared/SaleFrame';

const SCREEN = 'PaymentScreen';

/** Between signature and registration: which cards with new numbers the client tops up. */
export function PaymentScreen() {
  const navigation = useSellerNavigation();
  const sale = useSale();
  // The full list, of which the screen may show only a part. With no such cards nothing is listed,
  // and the button still leads on.
  const sims = useSaleData((data) => data.untemplatedSimData) ?? [];
  const isMonobrand = useAppSelector(({ sellSim }) => isMonobrandChannel(sellSim.channelName));
  // Holds numbers rather than places, so each msisdn must occur once in the sale; it is the list
  // key too.
  const [chosen, setChosen] = useState<string[]>([]);
  // In the operator's own shops only services are paid this way.
  const listed = isMonobrand ? sims.filter((sim) => getSimServicesCost(sim) > 0) : sims;

  // With A chosen, pressing B gives A and B, and pressing A again leaves B.
  const toggle = (msisdn: string) =>
    setChosen(
      chosen.includes(msisdn) ? chosen.filter((one) => one !== msisdn) : [...chosen, msisdn],
    );

  const register = () => {
    // A second registration screen would send the sale a second time.
    if (!navigation.isFocused()) return;
    // With nothing chosen the record stays as the order wrote it, where needPayment is already
    // false for sold cards.
    if (chosen.length > 0) {
      // Built from sims, not listed, so that cards hidden by the filter stay in the array. They
      // get false, as do failed cards, which can't be pressed.
      sale.add({
        untemplatedSimData: sims.map((sim) => ({
          ...sim,
          needPayment: chosen.includes(sim.msisdn),
        })),
      });
    }
    // Comes after the write, because the reset removes this screen and its choice with it. A
    // single route leaves nothing beneath to go back to.
    navigation.reset({ index: 0, routes: [{ name: 'SimSalesRequest' }] });
  };

  return (
    <SignedSaleFrame
      headerTitle="Пополнение баланса"
      mainTitle="Выбери SIM для пополнения"
      testID={SCREEN}
    >
      <FormPage
        foot={
          <ButtonOneTap onPress={register} testID={testId(SCREEN, 'NextButton')} title="Далее" />
        }
      >
        {listed.map(({ msisdn, tariffName, isError }) => (
          <Pressable
            accessibilityRole="checkbox"
            aria-checked={chosen.includes(msisdn)}
            disabled={isError}
            key={msisdn}
            onPress={() => toggle(msisdn)}
            style={[saleLook.card, styles.row, chosen.includes(msisdn) && styles.chosen]}
            testID={testId(SCREEN, `PaymentSimComponent.${msisdn}`)}
          >
            <CardFacts
              color={getPaymentSimIconColor(isError)}
              msisdn={msisdn}
              sign={
                <View aria-hidden style={styles.tick}>
                  {!isError && <Checkbox size={20} value={chosen.includes(msisdn)} />}
                </View>
              }
              statusText={isError ? 'Ошибка при регистрации сим-карты' : undefined}
              tariff={tariffName}
            />
          </Pressable>
        ))}
      </FormPage>
    </SignedSaleFrame>
  );
}

/**
 * Every row has a border of the same width, white until chosen, so choosing changes the colour
 * without shifting the layout. The tick ignores touches, which leaves the press to the whole row.
 */
const styles = StyleSheet.create({
  row: { borderWidth: 2, borderColor: colors.white },
  tick: { height: 20, pointerEvents: 'none' },
  chosen: { borderColor: colors.black },
});
