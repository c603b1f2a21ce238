import { useEffect } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useTokenData } from '@/api/tokenClaims';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppSelector } from '@/app/store/store';
import { useSale } from '../model/sellSimClientDataContext';
import { isForNewNumber, prepareNewSim, type SimAvailabilityAnswer } from '../model/simCards';
import { getOutletSellData } from '../shared/outletSellData';
import { ALREADY_IN_SALE, businessRefusalOf, type IntakeWay, refusalOf } from './admission';

const { b2bApi } = apiCatalogue;

const tell = (text: string) => store.dispatch(showErrorMessageAction(text));

/**
 * The step by which an available card enters the sale and leads to the order. It answers whether the
 * seller was led on; `showRefusal` tells what the rules have against a card.
 */
export function useSimAdmission(way: IntakeWay, showRefusal: (text: string) => void) {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const { permissions } = useTokenData();
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const siteId = useAppSelector(({ sellSim }) => sellSim.siteIdData.sim.siteId);
  useEffect(() => {
    if (!siteId) getOutletSellData(outletCode, 'sim');
  }, [outletCode, siteId]);

  function addSimToSale(card: SimAvailabilityAnswer, isOfBusiness: boolean) {
    if (!sale.isRunning()) return false;
    const { newSim, isExists } = prepareNewSim(card, sale.sims());
    // In the banner, which the order shows too; a transfer is to one card only.
    if (isExists) tell(ALREADY_IN_SALE);
    else sale.setSims((sims) => (sale.sellSimClientData().mnp ? [newSim] : [...sims, newSim]));

    const returning = { pop: true, merge: true };
    if (isOfBusiness && !isExists) {
      navigation.navigate('HeadClientAccountRequestScreen', { icc: card.icc }, returning);
    } else navigation.navigate('SimsInOrder', { addFirstSim: false }, returning);
    return true;
  }

  async function admitSim(card: SimAvailabilityAnswer) {
    // With poor reception the site may still be on its way, which is no lack of rights.
    if (isForNewNumber(card)) await getOutletSellData(outletCode, 'sim');
    const refusal = refusalOf(card, {
      permissions,
      hasSimSite: Boolean(store.getState().sellSim.siteIdData.sim.siteId),
      isMnp: Boolean(sale.sellSimClientData().mnp),
      way,
    });
    if (!refusal) return addSimToSale(card, false);
    showRefusal(refusal);
    return false;
  }

  const checkBusinessSubscriber = (card: SimAvailabilityAnswer) =>
    b2bApi
      .checkBusinessEnvironmentAbonents({
        Msisdn: card.msisdn,
        IccId: card.icc ?? '',
        BranchId: card.branchId,
      })
      .then(
        () => addSimToSale(card, true),
        (failure) => {
          const refusal = businessRefusalOf(failure);
          if (!refusal) return admitSim(card);
          if (refusal.text) tell(refusal.text);
          return false;
        },
      );

  return (card: SimAvailabilityAnswer) =>
    card.partyTypeId === null && store.getState().persist.isWfmAuthenticated
      ? checkBusinessSubscriber(card)
      : admitSim(card);
}
