import { needed, oneOf, type Read, record, text, textOrNumber } from '@/platform/shapes';

/** The gateway's lists are narrowed by filters of these types. */
export const DealerFilterType = {
  MultiSelect: 'multiSelect',
  Select: 'select',
  MonthRange: 'monthRange',
  Checkbox: 'checkbox',
  SelectWithSearch: 'selectWithSearch',
  DateRange: 'dateRange',
} as const;

/** A filter that the gateway offers. */
export const dealerFilterDescriptor = record({
  filterKey: needed(text),
  title: text,
  type: oneOf(...Object.values(DealerFilterType)),
  defaultFilterValue: record({ from: text, to: text }),
});

export type DealerFilterDescriptor = Read<typeof dealerFilterDescriptor>;

/** A value that a filter offers, or one that was chosen; `value` goes back as it came. */
export const dealerFilterValue = record({ name: needed(text), value: needed(textOrNumber) });

export type DealerFilterValue = Read<typeof dealerFilterValue>;

type Value = DealerFilterValue['value'];

/** One filter in the body of a request. Dates are "YYYY-MM-DD". */
export type DealerFilterEntry = { key: string } & (
  | { type: 'multiSelect'; values: Value[] }
  | { type: 'select'; value: Value }
  | { type: 'selectWithSearch'; value: number }
  | { type: 'dateRange' | 'monthRange'; from: string; to: string }
);

export interface MonobrandKpiFilterPanel {
  /** The first day of the first month, "YYYY-MM-DD". */
  fromDate?: string;
  /** The last day of the last month. */
  toDate?: string;
  macroRegion?: DealerFilterValue[];
  region?: DealerFilterValue[];
  dealerCode?: DealerFilterValue[];
  posId?: DealerFilterValue[];
  tm?: DealerFilterValue[];
}

export interface DealerNewsFilterPanel {
  selectedPeriodType?: 'All' | 'Month' | 'Dates';
  selectedPeriod?: { fromDate?: Date; toDate?: Date };
  selectedCategories?: DealerFilterValue[];
  selectedMacroregions?: DealerFilterValue[];
  selectedRegions?: DealerFilterValue[];
}

export interface DealerTasksFilterPanel {
  taskKind?: DealerFilterValue[];
  status?: DealerFilterValue[];
  concernedUser?: DealerFilterValue[];
  helpDeskReason?: DealerFilterValue[];
}

/** What has been chosen on each filter screen. */
export interface DealerFilterPanels {
  monobrandKPI: MonobrandKpiFilterPanel;
  news: DealerNewsFilterPanel;
  tasks: DealerTasksFilterPanel;
}

export type PanelKey = keyof DealerFilterPanels;
