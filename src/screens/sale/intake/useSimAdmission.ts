import { useEffect } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { loadOutlet } from '@/api/sellerLoading';
import { storedTokenData } from '@/api/tokenClaims';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppSelector } from '@/app/store/store';
import { useSale } from '../model/sellSimClientDataContext';
import { isForNewNumber, prepareNewSim, type SimAvailabilityAnswer } from '../model/simCards';
import { MAX_SIM_COUNT, SIM_LIMIT_TEXT } from '../model/simVocabulary';
import { getOutletSellData } from '../shared/outletSellData';
import {
  ALREADY_IN_SALE,
  businessRefusalOf,
  holdsOneCard,
  type IntakeWay,
  refusalOf,
} from './admission';

const { b2bApi } = apiCatalogue;

const tell = (text: string) => store.dispatch(showErrorMessageAction(text));

/**
 * The step by which an available card enters the sale and leads to the order. It answers whether the
 * seller was led on; `showRefusal` tells what the rules have against a card.
 */
export function useSimAdmission(way: IntakeWay, showRefusal: (text: string) => void) {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const siteId = useAppSelector(({ sellSim }) => sellSim.siteIdData.sim.siteId);
  useEffect(() => {
    if (!siteId) getOutletSellData(outletCode, 'sim');
  }, [outletCode, siteId]);

  function addSimToSale(card: SimAvailabilityAnswer, permissions: string[], isOfBusiness: boolean) {
    if (!sale.isRunning()) return false;
    const { newSim, isExists } = prepareNewSim(card, sale.sims());
    // A step back from the order may lead here with all its cards, so its limits hold here too.
    const isAlone = holdsOneCard(permissions, Boolean(sale.sellSimClientData().mnp));
    const others = isAlone ? [] : sale.sims();
    const isAdded = !isExists && others.length < MAX_SIM_COUNT;
    if (isAdded) sale.setSims([...others, newSim]);
    // In the banner, which the order shows too.
    else tell(isExists ? ALREADY_IN_SALE : SIM_LIMIT_TEXT);

    const returning = { pop: true, merge: true };
    if (isOfBusiness && isAdded) {
      navigation.navigate('HeadClientAccountRequestScreen', { icc: card.icc }, returning);
    } else navigation.navigate('SimsInOrder', { addFirstSim: false }, returning);
    return true;
  }

  async function admitSim(card: SimAvailabilityAnswer, permissions: string[]) {
    // With poor reception outlet and site may still be on their way, which is no lack of rights.
    if (isForNewNumber(card)) {
      await loadOutlet();
      await getOutletSellData(store.getState().user.userProfile.outletCode, 'sim');
    }
    const refusal = refusalOf(card, {
      permissions,
      hasSimSite: Boolean(store.getState().sellSim.siteIdData.sim.siteId),
      isMnp: Boolean(sale.sellSimClientData().mnp),
      way,
    });
    if (!refusal) return addSimToSale(card, permissions, false);
    showRefusal(refusal);
    return false;
  }

  const checkBusinessSubscriber = (card: SimAvailabilityAnswer, permissions: string[]) =>
    b2bApi
      .checkBusinessEnvironmentAbonents({
        Msisdn: card.msisdn,
        IccId: card.icc ?? '',
        BranchId: card.branchId,
      })
      .then(
        () => addSimToSale(card, permissions, true),
        (failure) => {
          const refusal = businessRefusalOf(failure);
          if (!refusal) return admitSim(card, permissions);
          if (refusal.text) tell(refusal.text);
          return false;
        },
      );

  return async (card: SimAvailabilityAnswer) => {
    // Read now: a card may be scanned before the screen has heard of the seller's rights.
    const { permissions } = await storedTokenData();
    return card.partyTypeId === null && store.getState().persist.isWfmAuthenticated
      ? checkBusinessSubscriber(card, permissions)
      : admitSim(card, permissions);
  };
}
