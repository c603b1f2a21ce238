/*
 * Orders reports and follows them. `createReport` answers the id of a request, and
 * `fetchReportStatus` and `removeReport` take such an id. No call here waits for a report to be
 * ready, so a caller that needs the file has to ask for the status again.
 */
import {
  answer,
  asItCame,
  list,
  needed,
  orElse,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';
import { dealerSubunit, SubunitType } from '@/screens/dealer/model/dealerRecords';
import {
  dealerReportDescriptor,
  type ReportParameters,
  type ReportTaskId,
} from '@/screens/dealer/model/dealerReports';
import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

/** An answer without a body lists none. */
const macroRegions = orElse(list(dealerSubunit), []);

/** Reports are formed by the gateway. A request is "NEW", "IN_PROGRESS", "DONE" or "ERROR". */
export const dealerReportApi = {
  fetchReportsList: (query: { size: number }) =>
    dealerQuiet.get(
      answer({ content: list(dealerReportDescriptor) }),
      '/gw/secured/reporting/report/',
      query,
    ),
  // The id is marked as needed because the request can be neither followed nor cancelled without
  // it.
  createReport: (reportTypeId: number, parameters: ReportParameters = {}) =>
    dealerQuiet.post(
      record({ id: needed(textOrNumber), status: text }),
      '/gw/secured/reporting/report/request/',
      { reportTypeId, parameters },
    ),
  fetchReportStatus: (requestId: ReportTaskId) =>
    dealerQuiet.get(
      record({ status: text, fileUuid: text }),
      path`/gw/secured/reporting/report/request/${requestId}`,
    ),
  // This cancels the request with a PUT; nothing is sent as a DELETE.
  removeReport: (requestId: ReportTaskId) =>
    dealerQuiet.put(asItCame, path`/gw/secured/reporting/report/request/${requestId}/cancel`, {}),
  // Both flags travel in the query, as the body of any GET does.
  fetchMacroRegionList: () =>
    dealerQuiet.get(
      macroRegions,
      path`/gw/secured/subunit/subunit/report/${SubunitType.MACRO_REGION}/all`,
      { withChildren: false, withParent: false },
    ),
};
