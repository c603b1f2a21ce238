/*
 * Runs the configuration request against a played back end and the real store, and looks at what
 * is held afterwards and whether an error message was raised. The store outlives each test, so
 * configuration, message and token are reset before every one.
 */
import { setValue } from '@/api/protectedStore';
import { dispatchLogout } from '@/api/sessionClearing';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { setPelorinConfig } from '../model/pelorinSlice';
import { getPelorinConfigRequest } from './pelorinConfig';

const config = { auth: 'c2VjcmV0', header: 'X-Gate' };
const held = () => store.getState().pelorin.pelorinConfig;

beforeEach(async () => {
  store.dispatch(setPelorinConfig(null));
  store.dispatch(hideErrorMessageAction());
  await setValue('token', 'first');
});

test('the credential is fetched once, and forgotten at sign-out', async () => {
  const sent = playBackEnd(() => ({ body: config }));
  await getPelorinConfigRequest();
  await getPelorinConfigRequest();
  expect([held(), sent.length]).toEqual([config, 1]);
  dispatchLogout();
  expect(held()).toBeNull();
});

// The second value tells whether the seller sees an error. A status of 403 or a body of the wrong
// shape is passed over in silence; an unreadable body or a 502 ends in the catch branch, which
// shows the message.
test.each([
  [{ status: 403, body: config }, false],
  [{ body: { auth: 1, header: 'X-Gate' } }, false],
  [{ text: '<html>' }, true],
  [{ status: 502 }, true],
])('nothing is kept of %j', async (answer, isTold) => {
  playBackEnd(() => answer);
  await getPelorinConfigRequest();
  expect([held(), Boolean(store.getState().app.errorMessage)]).toEqual([null, isTold]);
});

// The token changes while the request is under way, so the session check fails and the valid
// answer is dropped.
test('a credential that comes after the sign-out is not left for the next seller', async () => {
  playBackEnd(async () => {
    await setValue('token', 'second');
    return { body: config };
  });
  await getPelorinConfigRequest();
  expect(held()).toBeNull();
});
