import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { type Catalogue, catalogueSiteOf, freeOrdinaryNumber } from '../catalogue/catalogue';
import { useSale, useSims } from '../model/sellSimClientDataContext';
import type { SimInOrder } from '../model/simCards';
import { useESimDataContext } from '../shared/ESimDataContext';
import { completeOrder, hasNewNumber, newESim, numbersOf } from './completeOrder';
import type { OrderRights } from './orderCards';

/** Loads the catalogue for the order, and keeps the order's cards complete from it. */
export function useOrderCatalogue({ readsServices, readsInstallments }: OrderRights) {
  const dispatch = useAppDispatch();
  const sale = useSale();
  const sims = useSims();
  const catalogue = useESimDataContext();
  const { current, forgetLeftovers, requestData, isLoading } = catalogue;
  const site = useAppSelector(({ sellSim }) => catalogueSiteOf(sellSim));
  const isFocused = useIsFocused();
  const { addFirstSim = false } = useSellerParams<'SimsInOrder'>();
  const [awaitsFirstSim, setAwaitsFirstSim] = useState(addFirstSim);

  const newNumberSims = sims.filter(hasNewNumber);
  const wantsNumber = awaitsFirstSim || newNumberSims.some(({ msisdn }) => !msisdn);
  const wantsTariff =
    awaitsFirstSim || newNumberSims.some(({ tariffId }) => tariffId === undefined);
  const isStuck =
    (wantsNumber && !freeOrdinaryNumber(catalogue.numbers, catalogue.takenNumbers)) ||
    (wantsTariff && catalogue.tariffs.length === 0);
  const hasFailed = (lists: Catalogue['installments'] | Catalogue['services']) =>
    newNumberSims.some(({ tariffId = '' }) => lists[tariffId] === null);
  const lacksPlans = hasFailed(catalogue.installments);
  // A card with a balance gets a plan by itself, whoever sells it.
  const needsPlans = readsInstallments || newNumberSims.some(({ balance = 0 }) => balance > 0);
  const lacksServices = hasFailed(catalogue.services);

  function write(order: SimInOrder[]) {
    sale.setSims(order);
    catalogue.setTakenNumbers((taken) => [...new Set([...taken, ...numbersOf(order)])]);
  }

  /** Answers whether the catalogue had a tariff and a number for it. */
  function addESim() {
    const eSim = newESim(sale.sims(), current());
    if (eSim) write([...sale.sims(), eSim]);
    return eSim !== undefined;
  }

  // Layout effects, for nobody should see a card that is about to be completed.
  useLayoutEffect(forgetLeftovers, [forgetLeftovers]);

  // Stock cards want nothing: a failure would be told in the middle of their contract, as if of that.
  useLayoutEffect(() => {
    if (isStuck && isFocused && site) requestData();
  }, [isStuck, isFocused, site, requestData]);

  // Whatever has changed may complete a card, so this looks each time.
  useLayoutEffect(() => {
    if (!sale.isRunning()) return;
    if (awaitsFirstSim && (sale.sims().length > 0 || addESim())) setAwaitsFirstSim(false);
    const order = completeOrder(sale.sims(), current());
    if (order !== sale.sims()) write(order);
    for (const { tariffId } of order) {
      if (tariffId === undefined) continue;
      if (current().services[tariffId] === undefined) catalogue.getServices(tariffId);
      if (current().installments[tariffId] === undefined) catalogue.getInstallments(tariffId);
    }
  });

  const askAgain = () => {
    if (isFocused && !isLoading) requestData();
  };
  useConnectionReturn(() => (isStuck || lacksPlans || lacksServices) && askAgain());

  return {
    catalogue,
    // An order that is complete does not wait, say for a search that was left behind.
    isLoading: isLoading && (wantsNumber || wantsTariff),
    /** There while the seller misses something that another request may bring. */
    retry:
      isStuck || (lacksPlans && needsPlans) || (lacksServices && readsServices)
        ? askAgain
        : undefined,
    async addESim() {
      if (addESim()) return;
      // That a search has left no free number in the list says nothing of the shop.
      await underLoader(async () => {
        await requestData();
        // A sign-out meanwhile has words of its own.
        if (!sale.isRunning() || addESim()) return;
        dispatch(showErrorMessageAction('Нет доступных тарифов или номеров'));
      });
    },
  };
}
