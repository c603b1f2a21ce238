import { TIMEOUT_ERROR } from '@/api/requestParts';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { navigate } from '@/app/navigation/navigationService';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { Sale } from '@/screens/sale/model/sale';
import { availableCard } from '@/screens/sale/shared/availableCard';
import { type CardTarget, hasSeveralItems, orderCardOf } from '../model/handOut';
import { addScannedSIMAction } from '../model/internetOrdersSlice';

function refuse(name: PopupName) {
  store.dispatch(showPopupAction({ name }));
  return false;
}

/**
 * Has a card checked, gives it to its item of the order and leads on; only a typed one comes with
 * its PUK. Answers whether it was taken, and fails when the back end has said nothing of the card.
 */
export async function takeCardIntoOrder(
  sale: Sale,
  printed: { icc: string; puk?: string },
  target: CardTarget,
) {
  const way = printed.puk ? 'typed' : 'scanned';
  const available = await availableCard(printed, way).catch((failure) => {
    if (failure === undefined || failure === TIMEOUT_ERROR) throw failure;
  });
  if (!sale.isRunning()) return false;
  if (!available) return refuse(POPUP_NAMES.UNABLE_TO_ISSUE_SIM_POPUP);

  const card = orderCardOf(available, target, way);
  const { scannedSIMcards, currentOrder } = store.getState().orders;
  const isOfAnother = scannedSIMcards.some(
    ({ ICC, eshopOrderId }) => ICC === card.ICC && eshopOrderId !== card.eshopOrderId,
  );
  if (isOfAnother) return refuse(POPUP_NAMES.CHOOSE_ANOTHER_SIM_POPUP);

  store.dispatch(addScannedSIMAction(card));
  if (hasSeveralItems(currentOrder)) navigate('AmountSIMInOrderScreen');
  else navigate('CheckSIMdata', { SIMcards: [card] });
  return true;
}
