import { readBuildSettings } from '../settings';
import { pinningOf } from './pinning';
import { androidRules } from './plainHttp';

const PIN = `${'A'.repeat(43)}=`;

const settings = {
  ...readBuildSettings({}),
  workforceHostProd: 'https://wfm.example',
  identityHostProd: 'https://id.example',
  workforceHostStage: 'https://wfm.test.example:8443/stage',
  workforceHostDev: 'https://wfm.test.example/dev',
  identityHostStage: 'https://id.example/stage',
  identityHostDev: 'https://localhost',
};

test('a test build pins its own test servers; a name stands once, or Android drops the app', () => {
  const rules = androidRules(['localhost'], pinningOf(settings, PIN));
  expect([...rules.matchAll(/>([^<>]+)<\/(?:domain|pin)>/g)].map(([, named]) => named)).toEqual([
    'localhost',
    'wfm.test.example',
    PIN,
  ]);
});

test.each([
  ['a release build', { ...settings, isRelease: true }, PIN],
  ['a build without a pin', settings, ''],
  [
    'a build for the local back end',
    { ...settings, workforceHostStage: 'local:/a', workforceHostDev: 'local:/b' },
    PIN,
  ],
])('%s pins nothing', (_case, own, pin) => {
  expect(androidRules(['localhost'], pinningOf(own, pin))).not.toContain('pin');
});
