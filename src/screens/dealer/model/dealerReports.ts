import { needed, number, orElse, type Read, record, text } from '@/platform/shapes';

/** The kinds of reports, as the gateway numbers them. */
export const DealerReportTypeId = {
  DEALER_KPI: 1,
  BAD_RFA: 9,
  UPSALE: 14,
  MNP_KPI: 17,
  MB_KPI: 26,
  DEALER_STRUCTURE: 100,
  DEALER_RATING: 101,
  EQUIPMENT: 123,
  KPI_PILOT: 150,
  SIP: 191,
  MB_KPI_FINAL: 200,
  OUTLET_PHOTO: 300,
  SUBSCRIBER_ACTIVATION: 322,
  PENETRATION_PERSONAL_CABINET: 400,
  CASH_REGISTER: 420,
  CARDS_CONSCIENCE: 500,
  RATING_TT_PORTAL_DEALER: 550,
  RETAIL_AUTOMATION: 600,
  ACCESSORY: 650,
  DEALER_RATING_MB: 700,
  KEY_INDICATORS: 1100,
  BAD_RFA_AGENT: 1400,
  CONVERSION: 1600,
} as const;

/** A report that can be formed. */
export const dealerReportDescriptor = record({
  id: needed(number),
  /** Under this name the analytics know it. */
  name: text,
  title: orElse(text, ''),
  description: text,
  /** When its figures were last brought up to date. */
  reportDate: text,
  updateSchedule: text,
  /** The range of months for which it can be formed. */
  parameters: orElse(record({ fromDate: text, toDate: text }), {}),
});

export type DealerReportDescriptor = Read<typeof dealerReportDescriptor>;

/** For what a report is formed. Dates are "YYYY-MM-DD". */
export interface ReportParameters {
  fromDate?: string;
  toDate?: string;
  macroRegionId?: string | number;
}

export type ReportTaskId = string | number;

/** A request for a report that the app follows until its file is there. */
export interface FormingReport {
  reportId: number;
  reportTaskId: ReportTaskId;
  title: string;
  requestParams: { fromDate: string | null; toDate: string | null };
  isForming: boolean;
  isError: boolean;
  isDownloading: boolean;
  timerIds: ReturnType<typeof setTimeout>[];
  /** Once it is formed; empty when the gateway named no file. */
  downloadFileUuid?: string;
}
