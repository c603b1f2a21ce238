import {
  asItCame,
  dictionary,
  flag,
  list,
  needed,
  orElse,
  type Read,
  record,
  type Shape,
  text,
  textOrNumber,
} from '@/platform/shapes';
import { DealerReportTypeId } from './dealerReports';

export const KPI_PATH = `/gw/secured/reporting/report/${DealerReportTypeId.MB_KPI}`;

/** Besides `id`, `name` and `color` a row has the fields that the table's columns name. */
const kpiRow = dictionary(textOrNumber);

export type MonobrandKpiRow = Read<typeof kpiRow>;

/** The table, or a list of cards, which has no columns. */
export const monobrandKpiSection = record({
  title: text,
  columns: orElse(list(record({ field: needed(text), title: orElse(text, '') })), []),
  data: orElse(list(kpiRow), []),
});

export type MonobrandKpiSection = Read<typeof monobrandKpiSection>;

/** The settings are saved as a whole, so an entry that was left out here would be deleted. */
const wholeList =
  <Value>(entry: Shape<Value>): Shape<Value[]> =>
  (outside) => {
    const read = list(entry)(outside);
    return Array.isArray(outside) && read?.length === outside.length ? read : undefined;
  };

const notificationRule = record({
  cronExp: needed(text),
  indicatorCode: text,
  expressionCode: text,
  /** The threshold in percent. */
  value: textOrNumber,
  /** A rule that was never saved has no id and no scope. */
  ruleId: textOrNumber,
  macroRegions: asItCame,
  regions: asItCame,
  dealers: asItCame,
  outlets: asItCame,
});

export type MonobrandNotificationRule = Read<typeof notificationRule>;

export const notificationSettings = record({
  enabled: orElse(flag, false),
  rules: needed(wholeList(notificationRule)),
  defaultEmail: text,
  additionalEmails: needed(wholeList(text)),
});

export type MonobrandNotificationSettings = Read<typeof notificationSettings>;

/** An indicator or a condition. */
export const notificationOption = record({ code: needed(text), humanName: orElse(text, '') });

export type MonobrandNotificationOption = Read<typeof notificationOption>;
