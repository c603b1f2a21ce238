/*
 * Checks which workforce system each environment signs in at, and how the settings for a sign-in
 * by hand differ from those for a refresh. Both read the active environment from the shared store,
 * and the second test runs in the one that the table's last row left there.
 */
import { CONFIG_TYPES } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { switchConfigTypeAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { getCurrenWfmConfig, getWfmAuthConfig } from './identityServer';

// Five environments share three systems: CANARY goes with PROD, and TEST goes with DEV.
test.each([
  ['PROD', 'prod'],
  ['CANARY', 'prod'],
  ['STAGE', 'stage'],
  ['TEST', 'dev'],
  ['DEV', 'dev'],
] as const)('%s signs in at the %s system', async (environment, system) => {
  const type = CONFIG_TYPES[environment];
  store.dispatch(switchConfigTypeAction({ role: UserRole.SELLER, type }));
  const { host, serviceConfiguration } = await getCurrenWfmConfig();
  expect(host).toMatch(new RegExp(`/workforce/${system}$`));
  expect(serviceConfiguration.tokenEndpoint).toMatch(`/identity/${system}/connect/token`);
});

test('a sign-in by hand asks for more than the refresh that follows it', async () => {
  const signIn = await getWfmAuthConfig('9991234567');
  expect(signIn.scopes).toContain('wfm');
  expect(signIn.additionalParameters).toEqual({
    acr_values: expect.stringMatching(/^deviceId:./),
    login_hint: '9991234567',
  });
  const refresh = await getCurrenWfmConfig();
  expect(refresh.scopes).not.toContain('wfm');
  // An empty hint spreads to nothing, so acr_values alone is left, just as for a refresh.
  expect((await getWfmAuthConfig('')).additionalParameters).toEqual(refresh.additionalParameters);
});
