import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { ownDayOf, rewriteDate } from '@/app/config/dateTexts';
import {
  type DealerReportDescriptor,
  DealerReportTypeId,
  type FormingReport,
} from '../model/dealerReports';

const { BAD_RFA, BAD_RFA_AGENT, MB_KPI, OUTLET_PHOTO, SUBSCRIBER_ACTIVATION } = DealerReportTypeId;

const allowedReportsIds: number[] = [BAD_RFA, BAD_RFA_AGENT, SUBSCRIBER_ACTIVATION];

const allowedDealerUserRoles = [
  'CentralFunctionModerator',
  'CentralFunctionEmployee',
  'CentralFunctionAdmin',
  'CentralFunctionManager',
  'CentralFunctionHead',
  'CentralFunctionAdminB2B',
];

export const canSelectMacroRegion = (reportId: number, roleCodes: string[]) =>
  allowedReportsIds.includes(reportId) &&
  allowedDealerUserRoles.some((role) => roleCodes.includes(role));

export const canSelectMonth = (reportId: number) =>
  reportId !== BAD_RFA && reportId !== BAD_RFA_AGENT;

/** By character codes, which are the same on every phone. */
function compareTitleReports(first: DealerReportDescriptor, second: DealerReportDescriptor) {
  if (first.title === second.title) return 0;
  return first.title > second.title ? 1 : -1;
}

/** The reports that the list shows, in its order. */
export const listedReports = (reports: DealerReportDescriptor[]) =>
  reports.filter(({ id }) => id !== OUTLET_PHOTO).sort(compareTitleReports);

export const dayOf = (date?: string) => rewriteDate(date, 'dd.MM.yyyy');

const monthOf = (date: string | null) => rewriteDate(date, 'LLLL yyyy');

/** The first and the last day of the month in which a date lies. */
export const periodOfMonth = (date: Date) => ({
  fromDate: ownDayOf(startOfMonth(date)),
  toDate: ownDayOf(endOfMonth(date)),
});

type Period = FormingReport['requestParams'];

/** The period in a file's name. Only the KPI report spans several months. */
export function getStringPeriod({ fromDate, toDate }: Period, reportId: number, dash = ' - ') {
  const [first, last] = [monthOf(fromDate), monthOf(toDate)];
  return first && last && reportId === MB_KPI ? first + dash + last : first;
}

export const periodOfRow = ({ requestParams, reportId }: FormingReport) =>
  requestParams.toDate ? getStringPeriod(requestParams, reportId, '-') : '';

/** Only the first sentence of a schedule is told. */
export function scheduleText(updateSchedule = '') {
  const sentence = updateSchedule.toLowerCase().split('.')[0]?.trim();
  return sentence ? `Обновляется ${sentence}.` : '';
}
