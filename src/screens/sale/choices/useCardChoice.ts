import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useSale, useSims } from '../model/sellSimClientDataContext';
import type { SimInOrder } from '../model/simCards';

/** The card of the order for which a screen offers a choice. */
export function useCardChoice(simIndex: number) {
  const navigation = useSellerNavigation();
  const { setSims } = useSale();
  const sims = useSims();
  return {
    sim: sims[simIndex],
    /** Writes what was chosen into the card and leads back to the order. */
    choose(choice: () => Partial<SimInOrder>) {
      // The screen takes taps while it slides away, and a second step back would leave the order.
      if (!navigation.isFocused()) return;
      const chosen = choice();
      setSims((all) => all.map((sim, place) => (place === simIndex ? { ...sim, ...chosen } : sim)));
      navigation.goBack();
    },
  };
}
