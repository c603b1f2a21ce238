import { POPUP_NAMES } from '@/app/config/popupNames';
import { navigate } from '@/app/navigation/navigationService';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { ScannedSimCard } from '@/screens/sale/model/simCards';
import { addScannedSIMAction } from '../model/internetOrdersSlice';

/**
 * Gives a scanned or typed card to its item of the order and leads on, or refuses one that another
 * item has. Answers whether it was taken.
 */
export function takeCardIntoOrder(card: ScannedSimCard) {
  const { scannedSIMcards, currentOrder } = store.getState().orders;
  const isOfAnother = scannedSIMcards.some(
    ({ ICC, eshopOrderId }) => ICC === card.ICC && eshopOrderId !== card.eshopOrderId,
  );
  if (isOfAnother) {
    store.dispatch(showPopupAction({ name: POPUP_NAMES.CHOOSE_ANOTHER_SIM_POPUP }));
    return false;
  }
  store.dispatch(addScannedSIMAction(card));
  if ((currentOrder?.items?.length ?? 0) > 1) navigate('AmountSIMInOrderScreen');
  else navigate('CheckSIMdata', { SIMcards: [card] });
  return true;
}
