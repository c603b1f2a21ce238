/*
 * Runs the address check against a played back end and the real store, then looks at what it
 * returned and which popup it left.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { playBackEnd } from '@/testing/backEnd';
import { initVsmContext } from '../model/order';
import { checkAddress } from './checkAddress';

/**
 * Needs the loader: `checkAddress` gives up as soon as a change in the store finds none.
 */
const check = () => underLoader(() => checkAddress(initVsmContext.installationAddress));
const refusal = { resultType: 'ERROR', resultBody: { description: 'Нет сети' } };

// The tests share one store, so a popup left open by one would be seen by the next.
beforeEach(() => void store.dispatch(hidePopupAction()));

test.each([
  ['a refusal with the status of a success', { body: refusal }, refusal],
  ['a lost connection', 'no answer', undefined],
] as const)('%s opens the popup, with all that it says', async (_, answer, vsmAddressError) => {
  playBackEnd(() => answer);
  expect(await check()).toBeUndefined();
  expect(store.getState().app.popup).toMatchObject({
    name: POPUP_NAMES.VSM_ACTIVATION_IS_NOT_AVAILABLE,
    vsmAddressError,
  });
});

test.each([{ body: { resultBody: [{ tariffId: 1 }] } }, { status: 422, body: refusal }])(
  'a check that was cancelled as %j came moves nothing',
  async (answer) => {
    // The loader goes before the answer arrives, as when the seller cancels; neither tariffs nor a
    // refusal may then open a popup.
    playBackEnd(() => {
      store.dispatch(toggleAppLoadingAction(false));
      return answer;
    });
    expect(await check()).toBeUndefined();
    expect(store.getState().app).toMatchObject({ popup: undefined, isShowVsmHint: false });
  },
);
