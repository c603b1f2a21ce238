/*
 * Follows one report from the list to the request that forms it, while the macro-regions fail to
 * load. The back end holds their answer open, so the test can look at the store both before and
 * after the failure.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { DealerReportsScreenContainer } from './DealerReportsScreen';

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

test('without its macro-regions a report is formed for none, in the month of its last update', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // Set before the screen opens, since the roles read there decide whether the field for the
  // macro-region is shown.
  await setValue('dealerUserTokenData', { allRoleCode: ['CentralFunctionHead'] });
  const parameters = { fromDate: '2023-01-01', toDate: '2024-05-31' };
  const report = { id: 9, title: 'РФА', reportDate: '2024-02-10', parameters };
  let refuse = () => {};
  const sent = playBackEnd(({ path, method }) => {
    if (method === 'POST') return { body: { id: 1, status: 'ERROR' } };
    if (!path.includes('MACRO_REGION')) return { body: { content: [report] } };
    return new Promise((resolve) => {
      // Hands the resolver out, so the failure comes when the test calls for it.
      refuse = () => resolve({ status: 500 });
    });
  });
  openScreen(DealerReportsScreenContainer);
  await press(/^РФА/);
  await press('Макрорегион');
  // The list of reports and the list of regions; the third request will be the one that forms the
  // report.
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(store.getState().app.secondaryPopup).toBeDefined();

  await act(async () => refuse());
  await waitFor(() => expect(store.getState().app.errorMessage).toMatch('списка макрорегионов'));
  expect(store.getState().app.secondaryPopup).toBeUndefined();
  await press('Сформировать отчет за месяц');
  await waitFor(() => expect(sent).toHaveLength(3));
  // The month comes from the report date of 10 February 2024, not from the range in the
  // parameters, and ends on the 29th in a leap year. No region is sent.
  expect(sent.at(-1)?.body).toEqual({
    reportTypeId: 9,
    parameters: { fromDate: '2024-02-01', toDate: '2024-02-29' },
  });
});
