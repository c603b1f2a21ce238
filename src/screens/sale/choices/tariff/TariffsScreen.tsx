/*
 * Lists the tariffs from the shared eSIM data and writes the chosen one into the card at
 * `simIndex`. `useCardChoice` does the writing and then leads back to the order.
 */
import { ScrollView } from 'react-native';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { testId } from '@/components/testId';
import { style } from '@/components/theme/style';
import type { ShopTariff } from '../../model/catalogue';
import { useESimDataContext } from '../../shared/ESimDataContext';
import { ChoiceFrame } from '../ChoiceFrame';
import { useCardChoice } from '../useCardChoice';
import { TariffCard } from './TariffCard';

const SCREEN = 'TariffsScreen';

/** Where seller and client pick the tariff of a card for a new number. */
export function TariffsScreen() {
  const { simIndex } = useSellerParams<'SimTariffs'>();
  const { choose } = useCardChoice(simIndex);
  const { tariffs, getServices, getInstallments } = useESimDataContext();

  // The two keys set to undefined must stay: `choose` spreads this object over the card, and a key
  // left out would keep the old tariff's value.
  const chooseTariff = ({ billingId, slug }: ShopTariff) =>
    choose(() => {
      // Both requests stand inside the callback because `choose` skips it once the screen has lost
      // focus, so a second tap sends nothing.
      getServices(billingId);
      getInstallments(billingId);
      // Services and plans belong to the tariff for which they were chosen.
      return {
        tariffId: billingId,
        slug,
        additionalServices: undefined,
        installmentPlan: undefined,
      };
    });

  return (
    <ChoiceFrame headerTitle="Тариф" mainTitle="Выбери с клиентом тариф" testID={SCREEN}>
      <ScrollView contentContainerStyle={style.content}>
        {tariffs.map((tariff) => (
          <TariffCard
            key={tariff.slug}
            onChoose={() => chooseTariff(tariff)}
            tariff={tariff}
            testID={testId(SCREEN, `TariffCard.${tariff.slug}`)}
          />
        ))}
      </ScrollView>
    </ChoiceFrame>
  );
}
