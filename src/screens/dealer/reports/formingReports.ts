import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { updateReportsAction } from '../model/dealerReportSlice';
import type { FormingReport, ReportParameters, ReportTaskId } from '../model/dealerReports';

const { dealerReportApi } = apiCatalogue;

const POLL_INTERVAL = 3000;

const reports = () => store.getState().dealerReport.formingReports;

export const findReport = (id: ReportTaskId) =>
  reports().find(({ reportTaskId }) => reportTaskId === id);

/** Changes an entry as it stands now; one that is gone stays gone. */
export function changeReport(id: ReportTaskId, change: Partial<FormingReport>) {
  const found = findReport(id);
  if (!found) return;
  const changed = reports().map((one) => (one === found ? { ...one, ...change } : one));
  store.dispatch(updateReportsAction(changed));
}

const setReportError = (id: ReportTaskId) => changeReport(id, { isError: true, isForming: false });

/** Nothing is asked for an entry that is gone: the token may be the next person's by now. */
async function checkReportStatus(id: ReportTaskId) {
  if (!findReport(id)) return;
  const answer = await dealerReportApi.fetchReportStatus(id).catch(() => undefined);
  if (!answer) setReportError(id);
  else if (answer.status !== 'DONE') handlerTimer(id, answer.status);
  else changeReport(id, { isForming: false, downloadFileUuid: answer.fileUuid ?? '' });
}

function handlerTimer(id: ReportTaskId, status = '') {
  const report = findReport(id);
  if (status === 'ERROR') setReportError(id);
  // Also for one that is created as done: only the status call names its file.
  else if (report && ['NEW', 'IN_PROGRESS', 'DONE'].includes(status)) {
    const timer = setTimeout(checkReportStatus, POLL_INTERVAL, id);
    changeReport(id, { timerIds: [...report.timerIds, timer] });
  }
}

/** Without entries the popup cannot show; left in the store, it would open by itself later. */
function closeEmptyList() {
  const isAskedFor = store.getState().app.popup?.name === POPUP_NAMES.DEALER_DOWNLOAD_REPORT_POPUP;
  if (isAskedFor && reports().length === 0) store.dispatch(hidePopupAction());
}

/** Has the gateway form a report, and follows it on whatever screen. Ends with the first answer. */
export async function createReportTask(
  reportId: number,
  title: string,
  parameters: ReportParameters,
) {
  const isSameSession = await rememberSession();
  const created = await dealerReportApi.createReport(reportId, parameters).catch(() => undefined);
  if (!(await isSameSession())) return;
  if (!created) {
    store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
    closeEmptyList();
    return;
  }
  const report: FormingReport = {
    reportId,
    reportTaskId: created.id,
    title,
    requestParams: { fromDate: parameters.fromDate || null, toDate: parameters.toDate || null },
    isForming: true,
    isError: false,
    isDownloading: false,
    timerIds: [],
  };
  store.dispatch(updateReportsAction([...reports(), report]));
  handlerTimer(created.id, created.status);
}

/** Takes an entry out of the list, and calls off what the gateway is still doing for it. */
export function deleteReport(id: ReportTaskId) {
  const report = findReport(id);
  if (!report) return;
  if (report.isForming) {
    dealerReportApi.removeReport(id).catch((failure) => log.warn('A report forms on', failure));
  }
  for (const timer of report.timerIds) clearTimeout(timer);
  store.dispatch(updateReportsAction(reports().filter(({ reportTaskId }) => reportTaskId !== id)));
  closeEmptyList();
}
