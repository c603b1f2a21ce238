/*
 * Plays whole lives of a report task against a scripted gateway and a fake clock: creation,
 * polling, deletion, a change of person and download. The tests share the app's real store, so the
 * session and its data are cleared before each one. Expected counts of requests follow from two
 * delays, one second for an answer and three seconds before a poll.
 */
import { setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { clearDealerUserData } from '@/api/sessionClearing';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { showFormingReports } from './DealerDownloadReportPopup';
import { downloadReport } from './downloadReport';
import { createReportTask, deleteReport } from './formingReports';

const entries = () => store.getState().dealerReport.formingReports;
/**
 * The empty end date is deliberate: the entry must hold null in its place, as the first test
 * checks.
 */
const create = () => createReportTask(26, 'MB KPI', { fromDate: '2024-01-01', toDate: '' });
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** The first status answers the creation; each answer takes a second. */
function playGateway(...statuses: string[]) {
  return playBackEnd(async ({ method }) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    // A PUT is the call that removes a report, so it must not use up a status meant for a poll.
    const status = method === 'PUT' ? '' : statuses.shift();
    return status === 'fault' ? { status: 500 } : { body: { id: 7, status, fileUuid: 'file' } };
  });
}

/**
 * Clears the session first and then stores another token, so a request sent too late would carry
 * "Bearer next".
 */
async function changePerson() {
  await clearDealerUserData();
  await setValue('token', 'next');
}

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await clearDealerUserData();
  await setValue('token', 'first');
  // Switched on last, so that the awaited clearing and token storing above do not run on a stopped
  // clock.
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const done = { isForming: false, isError: false, downloadFileUuid: 'file' };
const failed = { isForming: false, isError: true };

// PAUSED is a status the polling doesn't know: the entry stays forming, yet no further timer is
// set.
test.each([
  [['NEW', 'IN_PROGRESS', 'DONE'], done],
  [['DONE', 'DONE'], done],
  [['ERROR'], failed],
  [['NEW', 'ERROR'], failed],
  [['NEW', 'fault'], failed],
  [['NEW', 'PAUSED'], { isForming: true, isError: false }],
])('after the answers %j nothing more is asked', async (statuses, entry) => {
  const sent = playGateway(...statuses);
  create();
  await pass(3.9);
  // The creation is answered at 1 s and the first poll is due 3 s later, at 4 s, so at 3.9 s only
  // the creation has been sent.
  expect(sent).toHaveLength(1);
  await pass(60);
  // One request for each scripted status, even after another minute: polling has ended by itself.
  expect(sent).toHaveLength(statuses.length);
  expect(entries()).toMatchObject([{ ...entry, requestParams: { toDate: null } }]);
});

// The creation is answered at 1 s; the first poll leaves at 4 s and is answered at 5 s. So 0.5, 2
// and 4.5 s fall into three different waits.
test.each([
  ['its creation is on its way', 0.5, 1],
  ['it waits for its poll', 2, 1],
  ['its poll is on its way', 4.5, 2],
])('the next person inherits nothing of a report when %s', async (_, seconds, calls) => {
  const sent = playGateway('NEW', 'NEW', 'NEW');
  create();
  await pass(seconds);
  await changePerson();
  await pass(60);
  expect(entries()).toEqual([]);
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual(
    Array(calls).fill('Bearer first'),
  );
});

test.each([
  ['NEW', ['POST', 'GET', 'PUT']],
  ['DONE', ['POST', 'GET']],
])('deleting a report that is %s sends %j', async (status, methods) => {
  const sent = playGateway('NEW', status);
  create();
  // By 6 s the poll has been answered. After NEW the next one is due at 8 s and deletion must
  // cancel it; after DONE there is nothing to remove at the gateway.
  await pass(6);
  deleteReport(7);
  await pass(60);
  expect(sent.map(({ method }) => method)).toEqual(methods);
});

test('a creation that fails says so, and leaves no list that would open later', async () => {
  playGateway('fault');
  create();
  // The list is asked for while the creation is still unanswered, so there are no entries yet and
  // the failure has to withdraw the popup.
  store.dispatch(showFormingReports());
  await pass(2);
  expect(store.getState().app).toMatchObject({
    popup: undefined,
    errorMessage: SOMETHING_WENT_WRONG,
  });
});

test.each([
  { refused: '/file', isError: true },
  { refused: '/download', isError: false },
])('a refusal of $refused opens no file', async ({ refused, isError }) => {
  playGateway('NEW', 'DONE');
  create();
  await pass(6);
  playBackEnd(({ path }) =>
    path.endsWith(refused) ? { status: 500 } : { body: { fileUuid: 'file' } },
  );
  // The clock has to move while the downloads run, so both are awaited together.
  await Promise.all([...entries().map(downloadReport), pass(1)]);
  expect(entries()).toMatchObject([{ isError, isDownloading: false }]);
  expect(phone('files').opened).toEqual([]);
});
