import { useEffect } from 'react';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { store } from '@/app/store/store';
import { useSale } from '../model/sellSimClientDataContext';

/** The arrow and the back key are the first, the swipe of iOS the second. */
const STEPS_BACK = ['GO_BACK', 'POP'];

/**
 * A step back from the order takes back the card that led to it. For a seller who may sell business
 * cards that is left to the head-account screen, which may lie beneath.
 */
export function useCardRemovalOnBack() {
  const navigation = useSellerNavigation();
  const sale = useSale();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        const isStepBack = STEPS_BACK.includes(data.action.type) && navigation.isFocused();
        if (isStepBack && !store.getState().persist.isWfmAuthenticated) {
          sale.setSims((sims) => sims.slice(0, -1));
        }
      }),
    [navigation, sale],
  );
}
