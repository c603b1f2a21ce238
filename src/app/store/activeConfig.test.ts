/*
 * Checks that getConfig ignores the stored environment of either role once the settings mark a
 * release.
 */
import { CONFIG_TYPES } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from './activeConfig';
import { switchConfigTypeAction } from './persistSlice';
import { store } from './store';

// Jest lifts this above the imports, so the configuration already sees isRelease as true when it
// is first read.
jest.mock('expo-constants', () => ({
  expoConfig: {
    extra: { settings: { ...require('../../../settings.default.json'), isRelease: true } },
  },
}));

test.each([
  { role: UserRole.SELLER, type: CONFIG_TYPES.TEST },
  { role: UserRole.DEALER, type: CONFIG_TYPES.DEV },
])(
  'a release build works in production, whatever environment a $role has stored',
  ({ role, type }) => {
    store.dispatch(switchConfigTypeAction({ role, type }));
    expect(getConfig(role === UserRole.DEALER).configType).toBe(CONFIG_TYPES.PROD);
  },
);
