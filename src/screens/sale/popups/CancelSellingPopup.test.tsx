/*
 * Checks how a sale is given up and what happens to its stored copy. The first test goes through
 * both answers of the popup and then writes to the ended sale, to show that late writes reach
 * neither the storage nor the current sale. The other two work on `storedSale` directly, with
 * overlapping writes and with a removal that fails.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { protectedStorage } from '@/platform/protectedStorage';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { inSale } from '@/testing/sale';
import { saveAgreementsAction } from '../model/sellSimSlice';
import { SimType } from '../model/simVocabulary';
import { storedSale } from '../shared/storedSale';
import { CancelSellingPopup } from './CancelSellingPopup';

/**
 * `connections` is true here so that finding it false later proves that the agreements were reset.
 */
const refusals = {
  connections: true,
  passInfo: false,
  advertising: true,
  notAcceptDs: false,
  isNotTariffSms: false,
};

test('a sale goes on, or ends without a trace', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { ScreenInSale, sale, keeper } = inSale(CancelSellingPopup, {}, [{ type: SimType.ESim }]);
  await sale.save({ mnp: true });
  store.dispatch(saveAgreementsAction(refusals));
  openScreen(ScreenInSale, { name: 'Signature', above: ['MainScreen', 'ScanSIM'] });
  // The popup is opened through the store, from outside the rendered tree, so the calls below wrap
  // this in `act` to have it drawn before a button is sought.
  const ask = () => store.dispatch(showPopupAction({ name: POPUP_NAMES.CANCEL_SIM_SELLING }));

  act(ask);
  fireEvent.press(screen.getByText('Продолжить оформление'));
  expect(store.getState().app.popup).toBeUndefined();
  expect(sale.isRunning()).toBe(true);
  expect(whereabouts().routes).toEqual(['MainScreen', 'ScanSIM', 'Signature']);

  act(ask);
  fireEvent.press(screen.getByText('Прекратить оформление договора'));
  expect(whereabouts().routes).toEqual(['MainScreen']);
  expect(store.getState().sellSim.agreements.connections).toBe(false);

  // A step writes as it loses focus, and an answer comes late.
  await sale.save({ clientInfo: { lastName: 'Иванов' } });
  // `sale` still points to the ended sale, while `keeper.current()` gives the one that holds now.
  // The late writes go to the former and must not show up in the latter.
  sale.setSims([{ type: SimType.Templated }]);
  expect(await storedSale.read()).toBeUndefined();
  expect(phone('protectedStorage').entries).not.toHaveProperty('sellSimClientData');
  expect(keeper.current().sellSimClientData()).toEqual({});
  expect(keeper.current().sims()).toEqual([]);
});

test('no part of the stored copy is lost to another one', async () => {
  // The four calls start together, without waiting for each other. Were they to read and write
  // back at the same moment, one would overwrite another's part. Taken in order, `mnp` ends as
  // true, from the last call, and the identity card survives.
  await Promise.all([
    storedSale.remove(),
    storedSale.add({ mnp: false }),
    storedSale.add({ clientIdentityCard: { typeId: 1 } }),
    storedSale.add({ mnp: true }),
  ]);
  expect(await storedSale.read()).toEqual({ mnp: true, clientIdentityCard: { typeId: 1 } });
});

test('a copy that could not be removed gives nothing to the next sale', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await storedSale.add({ clientMigrationCard: { numberMigrationCard: '4617' } });
  // Only this one removal fails. The old entry stays in the storage, yet reading gives nothing,
  // and the next `add` starts from an empty copy instead of merging with the old migration card.
  jest.spyOn(protectedStorage, 'remove').mockRejectedValueOnce(new Error('locked'));
  await storedSale.remove();
  expect(phone('protectedStorage').entries).toHaveProperty('sellSimClientData');
  expect(await storedSale.read()).toBeUndefined();
  await storedSale.add({ infoData: [] });
  expect(await storedSale.read()).toEqual({ infoData: [] });
});
