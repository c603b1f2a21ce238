import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { use, useEffect } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { SellSimClientDataContext } from '../model/sellSimClientDataContext';
import { saveAgreementsAction } from '../model/sellSimSlice';
import { SellSimClientDataContextProvider } from '../shared/SellSimClientDataContextProvider';
import { storedSale } from '../shared/storedSale';
import { CancelSellingPopup } from './CancelSellingPopup';

const refusals = {
  connections: true,
  passInfo: false,
  advertising: true,
  notAcceptDs: false,
  isNotTariffSms: false,
};

let sale: Pick<React.ContextType<typeof SellSimClientDataContext>, 'sellSimClientData' | 'sims'>;

function Step() {
  const { setSellSimClientData, setSims, ...current } = use(SellSimClientDataContext);
  useEffect(() => {
    setSellSimClientData({ mnp: true });
    setSims([{ icc: '1' }]);
  }, [setSellSimClientData, setSims]);
  useEffect(() => {
    sale = current;
  });
  return <CancelSellingPopup />;
}

const Sale = () => (
  <SellSimClientDataContextProvider>
    <Step />
  </SellSimClientDataContextProvider>
);

test('a sale goes on, or ends without a trace', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await storedSale.add({ mnp: true });
  store.dispatch(saveAgreementsAction(refusals));
  openScreen(Sale, { name: 'Signature', above: ['MainScreen', 'ScanSIM'] });
  const ask = () => store.dispatch(showPopupAction({ name: POPUP_NAMES.CANCEL_SIM_SELLING }));

  act(ask);
  fireEvent.press(screen.getByText('Продолжить оформление'));
  expect(store.getState().app.popup).toBeUndefined();
  expect(sale).toMatchObject({ sellSimClientData: { mnp: true }, sims: [{ icc: '1' }] });
  expect(whereabouts().routes).toEqual(['MainScreen', 'ScanSIM', 'Signature']);

  act(ask);
  fireEvent.press(screen.getByText('Прекратить оформление договора'));
  expect(whereabouts().routes).toEqual(['MainScreen']);
  expect(store.getState().sellSim.agreements.connections).toBe(false);
  await waitFor(async () => expect(await storedSale.read()).toBeUndefined());
});

test('no part of the stored copy is lost to another one', async () => {
  await Promise.all([
    storedSale.remove(),
    storedSale.add({ mnp: false }),
    storedSale.add({ clientIdentityCard: { typeId: 1 } }),
    storedSale.add({ mnp: true }),
  ]);
  expect(await storedSale.read()).toEqual({ mnp: true, clientIdentityCard: { typeId: 1 } });
});
