/*
 * Checks what the analytics calls hand over by reading the reports a simulated phone collects,
 * picked by operation name. Flat parameters and the nested chain are compared separately, since
 * gaps in the levels affect them differently.
 */
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { phone } from '@/testing/phone';
import { logScreenViewTime, setCustomAttributes, trackEvent } from './analytics';

const { reports } = phone('analytics');
const valuesOf = (operation: string) =>
  reports.filter((report) => report.operation === operation).map(({ values }) => values);

// Emptied in place, because the reference taken above must stay the list the phone writes to.
beforeEach(() => {
  reports.length = 0;
});

// In the second row the gap leaves out level3 but keeps level4, while the chain ends at News. In
// the third the seventh argument replaces APP as level0, yet the chain still hangs under APP.
test.each([
  {
    levels: ['Sell_SIM', 'Scan_SIM', 'again', 'sell'],
    parameters: {
      level0: 'APP',
      level1: 'Sell_SIM',
      level2: 'Scan_SIM',
      level3: 'again',
      level4: 'sell',
    },
    chain: { Sell_SIM: { Scan_SIM: { again: { sell: {} } } } },
  },
  {
    levels: ['News', 'tap', undefined, 'late'],
    parameters: { level0: 'APP', level1: 'News', level2: 'tap', level4: 'late' },
    chain: { News: {} },
  },
  {
    levels: ['Fault', undefined, undefined, undefined, undefined, undefined, 'Errors'],
    parameters: { level0: 'Errors', level1: 'Fault' },
    chain: { Fault: {} },
  },
])('the levels $levels reach both services', ({ levels, parameters, chain }) => {
  trackEvent(...(levels as Parameters<typeof trackEvent>));
  expect(valuesOf('logEvent')).toEqual([['PROD', parameters]]);
  expect(valuesOf('reportEvent')).toEqual([['PROD', { APP: chain }]]);
});

test('a screen is reported with whole seconds', () => {
  // 12.6 is rounded to 13, not cut to 12, and sent as text.
  logScreenViewTime(12.6, 'NewsMain');
  expect(valuesOf('reportEvent')).toEqual([
    ['PROD', { APP: { screen_time_spend: { NewsMain: '13' } } }],
    ['PROD', { APP: { screen_view: 'NewsMain' } }],
  ]);
});

test('without a user id nobody is named', async () => {
  await setCustomAttributes(undefined, UserRole.SELLER, '1042');
  expect(reports).toEqual([]);
  // The number 7 is expected as text in both reports.
  await setCustomAttributes(7, UserRole.SELLER, '1042');
  expect(valuesOf('setUserId')).toEqual([['7']]);
  const attributes = {
    userId: '7',
    role: 'Seller',
    configType: '0',
    appVersion: getConfig().appVersion,
    outletCode: '1042',
  };
  expect(valuesOf('setUserProperties')).toEqual([[attributes]]);
});
