/*
 * Fetches the accounts known at the order's address, adds the new contract to them and opens the
 * accounts popup. A change of address starts a new request, and an answer that is no longer wanted
 * is dropped. Until the first answer comes the list holds only the new contract.
 */
import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLatestOnly } from '@/api/latestOnly';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { log } from '@/platform/log';
import type { VsmAccount } from '../model/answers';
import { getUniqueValues, newClientAccountId } from '../model/order';
import { useVsmContext } from '../VsmContext';

export const newAccount: VsmAccount = {
  clientAccountId: newClientAccountId,
  clientName: 'Клиент подключает услуги впервые',
};

export const openAccounts = () =>
  store.dispatch(showPopupAction({ name: POPUP_NAMES.VSM_ACCOUNTS_POPUP }));

/** The accounts at the order's address and the new contract; they are shown as soon as they come. */
export function useVsmAccounts() {
  const { installationAddress } = useVsmContext().vsmData;
  const requests = useLatestOnly();
  const [accounts, setAccounts] = useState([newAccount]);

  useEffect(() => {
    // A failure is only logged, as the step can go on with the new contract.
    underLoader(async () => {
      const isWanted = requests.begin();
      const { resultBody } = await apiCatalogue.vsm.getAccounts(installationAddress);
      // Without a body the popup is not opened; an empty list still opens it with the new contract
      // alone.
      if (!resultBody || !isWanted()) return;
      setAccounts(getUniqueValues([...resultBody, newAccount]));
      openAccounts();
    }).catch((error) => log.warn('The accounts at the address are not known', error));
  }, [installationAddress, requests]);

  return accounts;
}
