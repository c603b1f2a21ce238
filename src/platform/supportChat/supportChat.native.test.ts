/*
 * Checks that the local help desk is chosen only where a build is no release and its account is
 * the local one.
 */
import Constants from 'expo-constants';

const [LOCAL, OWN] = ['local:/help-desk', 'https://help-desk.example'];

test.each([
  { isRelease: false, supportChatAccount: LOCAL, isLocal: true },
  { isRelease: false, supportChatAccount: OWN, isLocal: false },
  { isRelease: true, supportChatAccount: LOCAL, isLocal: false },
  { isRelease: true, supportChatAccount: OWN, isLocal: false },
])('release $isRelease, account $supportChatAccount: local $isLocal', ({ isLocal, ...own }) => {
  jest.replaceProperty(Constants, 'expoConfig', { name: '', slug: '', extra: { settings: own } });
  jest.isolateModules(() => {
    // The isolated modules would load a fresh `expo-constants` without the replaced settings, so
    // they are given this very object.
    jest.doMock('expo-constants', () => ({ __esModule: true, default: Constants }));
    const { supportChat } = require('./index.native');
    // Taken from the same isolated registry, or the comparison by identity would fail.
    const { localHelpDesk } = require('./localHelpDesk');
    expect(supportChat === localHelpDesk).toBe(isLocal);
  });
});
