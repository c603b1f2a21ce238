/*
 * Fetches the file of a formed report and records how that went in the report's store entry and in
 * analytics. The entry must already carry the file's id; the gateway is first asked for the file's
 * full description, and only then is the file itself downloaded under a name that includes the
 * period. All entry changes go by the task id, so a report deleted meanwhile is not brought back.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { downloadFile } from '@/api/device/storedFiles';
import { SOURCES } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { log } from '@/platform/log';
import type { StoredFileInfo } from '@/screens/news/model/articles';
import { REPORTS_DEALER, REPORTS_IN_PROGRESS_POPUP_DEALER } from '../model/analyticsLevels';
import type { FormingReport } from '../model/dealerReports';
import { changeReport, findReport } from './formingReports';
import { getStringPeriod } from './reportRules';

export const trackInProgress = (action: string, title?: string, outcome?: string) =>
  trackEvent(REPORTS_DEALER, REPORTS_IN_PROGRESS_POPUP_DEALER, action, title, outcome);

function downloadReportFile(file: StoredFileInfo, { requestParams, reportId }: FormingReport) {
  const period = getStringPeriod(requestParams, reportId);
  // A report for January 2024 gets " январь 2024" after its file name; without a start date the
  // name stays bare.
  const name = period ? `${file.filename} ${period}` : file.filename;
  const { fileUuid, fileExtension, fileMimeType, source = SOURCES.REPORT } = file;
  return downloadFile(fileUuid, name, fileExtension, fileMimeType, true, source, {
    isKeptInDownloads: true,
  });
}

/** Brings a formed report to the phone and opens it. A download that fails can be tried again. */
export async function downloadReport(report: FormingReport) {
  const { reportTaskId, downloadFileUuid, title } = report;
  // An entry has no file id until its status is DONE, and holds '' if that answer named no file.
  if (!downloadFileUuid) return;
  changeReport(reportTaskId, { isDownloading: true });
  const file = await apiCatalogue.dealerFilesApi
    .fetchFullFileInfo(SOURCES.REPORT, downloadFileUuid)
    .catch(() => undefined);
  // Deleted meanwhile, or gone with its session.
  if (!findReport(reportTaskId)) return;
  // Only this failed lookup marks the entry as an error; a failure of the download below is just
  // logged.
  if (!file) {
    changeReport(reportTaskId, { isError: true, isDownloading: false });
    trackInProgress('download_report_tap', title, 'error');
    return;
  }
  await downloadReportFile(file, report).then(
    () => trackInProgress('download_report_tap', title, 'success'),
    (error) => log.warn('A report was not downloaded', error),
  );
  // Reached after success and failure alike, since the rejection is handled above; otherwise the
  // entry would stay downloading.
  changeReport(reportTaskId, { isDownloading: false });
}
