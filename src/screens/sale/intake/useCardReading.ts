/*
 * Turns camera reports into the intake of one card at a time. `read` locks out further reports,
 * picks a route by the sale's `isInternetOrders` and waits for it under the loader. A refusal or
 * failure becomes `messageText` and a popup, and reading goes on once the route answers true, a
 * popup closes or the caller uses `resume`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { refusalText } from '@/api/requestParts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store, useAppSelector } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { takeCardIntoOrder } from '@/screens/eshop-orders/shared/takeCardIntoOrder';
import type { SimIntakeParams } from '../model/saleRoutes';
import { useSale } from '../model/sellSimClientDataContext';
import { availableCard } from '../shared/availableCard';
import { ICC_LENGTH } from './typedCard';
import { useSimAdmission } from './useSimAdmission';

/** Takes one barcode at a time to the sale, or in a hand-out to its item of the order. */
export function useCardReading({ simToScan, eshopOrderId }: SimIntakeParams) {
  const sale = useSale();
  const [messageText, setMessageText] = useState('');
  const [paused, setPaused] = useState(false);
  // The camera reports again before the pause is drawn.
  const isTaken = useRef(false);
  const resume = () => {
    isTaken.current = false;
    setPaused(false);
  };

  // However a refusal is closed, reading goes on.
  const hasPopup = useAppSelector(({ app }) => app.popup !== undefined);
  const onPopupClosed = useEffectEvent(resume);
  // The work is in the cleanup, which runs when `hasPopup` turns false or the screen unmounts. Any
  // popup of the app counts, not just the one opened here.
  useEffect(() => (hasPopup ? () => onPopupClosed() : undefined), [hasPopup]);

  const refuse = (text: string) => {
    setMessageText(text);
    store.dispatch(showPopupAction({ name: POPUP_NAMES.SELL_SIM }));
  };
  const admit = useSimAdmission('scanned', refuse);

  const tellFailure = (failure: unknown) => {
    // Once the sale has stopped running, a late failure shows nothing.
    if (sale.isRunning()) refuse(refusalText(failure));
    return false;
  };

  const sell = (icc: string) => availableCard({ icc }, 'scanned').then(admit, tellFailure);

  const handOut = (icc: string) =>
    takeCardIntoOrder(sale, { icc }, { simToScan, eshopOrderId }).catch(tellFailure);

  const read = async (data: string) => {
    // A barcode that isn't 20 characters long is dropped without a message and without a pause.
    if (isTaken.current || data.length !== ICC_LENGTH || store.getState().app.isLoading) return;
    isTaken.current = true;
    setPaused(true);
    const take = sale.sellSimClientData().isInternetOrders ? handOut : sell;
    if (await underLoader(() => take(data))) resume();
  };

  return { read, paused, messageText, resume };
}
