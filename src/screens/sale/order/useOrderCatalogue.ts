import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { catalogueSiteOf, freeOrdinaryNumber } from '../catalogue/catalogue';
import { useSale, useSims } from '../model/sellSimClientDataContext';
import type { SimInOrder } from '../model/simCards';
import { useESimDataContext } from '../shared/ESimDataContext';
import { completeOrder, hasNewNumber, newESim, numbersOf } from './completeOrder';

/** Loads the catalogue for the order, and keeps the order's cards complete from it. */
export function useOrderCatalogue() {
  const dispatch = useAppDispatch();
  const sale = useSale();
  const sims = useSims();
  const catalogue = useESimDataContext();
  const { tariffs, numbers, takenNumbers, installments, isLoading, requestData } = catalogue;
  const site = useAppSelector(({ sellSim }) => catalogueSiteOf(sellSim));
  const isFocused = useIsFocused();
  const { addFirstSim = false } = useSellerParams<'SimsInOrder'>();
  const [awaitsFirstSim, setAwaitsFirstSim] = useState(addFirstSim);
  const [awaitsAddedSim, setAwaitsAddedSim] = useState(false);
  // Until then the catalogue may still hold what the last client searched for.
  const [hasAsked, setHasAsked] = useState(false);

  const newNumberSims = sims.filter(hasNewNumber);
  const wantsNumber = awaitsFirstSim || newNumberSims.some(({ msisdn }) => !msisdn);
  const wantsTariff =
    awaitsFirstSim || newNumberSims.some(({ tariffId }) => tariffId === undefined);
  const isStuck =
    (wantsNumber && !freeOrdinaryNumber(numbers, takenNumbers)) ||
    (wantsTariff && tariffs.length === 0);
  const isOnItsWay = isLoading || !hasAsked;
  const hasFailure = newNumberSims.some(({ tariffId = '' }) =>
    [installments[tariffId], catalogue.services[tariffId]].includes(null),
  );

  function write(order: SimInOrder[]) {
    sale.setSims(order);
    catalogue.setTakenNumbers((taken) => [...new Set([...taken, ...numbersOf(order)])]);
  }

  function tryESim() {
    const eSim = newESim(sale.sims(), catalogue);
    if (!eSim) return false;
    write([...sale.sims(), eSim]);
    setAwaitsFirstSim(false);
    return true;
  }

  const complete = useEffectEvent(() => {
    if (!hasAsked || !sale.isRunning()) return;
    if (awaitsFirstSim && sale.sims().length > 0) setAwaitsFirstSim(false);
    else if (awaitsFirstSim) tryESim();
    if (awaitsAddedSim && !isLoading) {
      setAwaitsAddedSim(false);
      if (!tryESim()) dispatch(showErrorMessageAction('Нет доступных тарифов или номеров'));
    }
    const order = completeOrder(sale.sims(), catalogue);
    if (order !== sale.sims()) write(order);
    for (const { tariffId } of order) {
      if (tariffId === undefined) continue;
      if (catalogue.services[tariffId] === undefined) catalogue.getServices(tariffId);
      if (installments[tariffId] === undefined) catalogue.getInstallments(tariffId);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these may complete a card
  useEffect(
    () => complete(),
    [hasAsked, isLoading, awaitsAddedSim, sims, tariffs, numbers, installments],
  );

  // Stock cards need none: its failure would be told in the middle of their contract, as if of that.
  const needsCatalogue = awaitsFirstSim || awaitsAddedSim || newNumberSims.length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the outlet's site may come after the screen
  useEffect(() => {
    if (needsCatalogue) requestData().then(() => setHasAsked(true));
  }, [requestData, site, needsCatalogue]);

  const askAgain = () => {
    if (hasAsked && isFocused && !isLoading) requestData();
  };
  const askWhenStuck = useEffectEvent(() => isStuck && askAgain());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these is a new chance
  useEffect(() => void askWhenStuck(), [isStuck, isFocused]);
  useConnectionReturn(() => (isStuck || hasFailure) && askAgain());

  return {
    catalogue,
    // An order that is complete does not wait, say for a search that was left behind.
    isLoading: isOnItsWay && (wantsNumber || wantsTariff || awaitsAddedSim),
    /** There while the order lacks something that another request may bring. */
    retry: isStuck || hasFailure ? askAgain : undefined,
    addESim() {
      if (hasAsked && tryESim()) return;
      // That a search has left no free number in the list says nothing of the shop.
      setAwaitsAddedSim(true);
      askAgain();
    },
  };
}
