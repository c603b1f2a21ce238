/*
 * Loads the KPI dashboard and its filters, and loads and saves the notification rules. Every call
 * goes through `dealerQuiet`, so the caller reports failures and may wait long for an answer.
 * Nothing is kept here between calls.
 */
import { asItCame, either, list, needed, nullable, oneOf, orElse, record } from '@/platform/shapes';
import {
  type DealerFilterEntry,
  dealerFilterDescriptor,
  dealerFilterValue,
} from '@/screens/dealer/model/dealerFilters';
import {
  KPI_PATH,
  type MonobrandNotificationSettings,
  monobrandKpiSection,
  notificationOption,
  notificationSettings,
} from '@/screens/dealer/model/kpi';
import { dealerQuiet } from './dealerCalls';

/**
 * The fallback is an empty list, so an unreadable answer leaves the choice of indicators or
 * conditions empty instead of failing the call in `readAs`.
 */
const options = orElse(list(notificationOption), []);

/** The KPI dashboard, its filters, and the rules by which letters about it are sent. */
export const dealerMonobrandKPI = {
  fetchMobobrandKPIData: (filters: DealerFilterEntry[]) =>
    dealerQuiet.post(
      record({ data: needed(list(monobrandKpiSection)) }),
      `${KPI_PATH}/dashboard`,
      filters,
    ),
  fetchMonobrandAvailableFiltersTypes: () =>
    dealerQuiet.get(list(dealerFilterDescriptor), `${KPI_PATH}/dashboard/filters`),
  /** Serves the filters of news and tasks too. */
  fetchFiltersValue: (url: string, otherFilters: DealerFilterEntry[]) =>
    dealerQuiet.post(list(dealerFilterValue), url, otherFilters),

  /** The answer may be empty. */
  fetchRulesData: () =>
    dealerQuiet.get(either(notificationSettings, nullable(oneOf(false))), `${KPI_PATH}/rules`),
  fetchNotificationIndicators: () => dealerQuiet.get(options, `${KPI_PATH}/rules/indicators`),
  fetchNotificationConditions: () => dealerQuiet.get(options, `${KPI_PATH}/rules/expressions`),
  // The three fields are picked by name, so whatever else the settings object carries stays out of
  // the body.
  saveNotificationRules: ({ additionalEmails, rules, enabled }: MonobrandNotificationSettings) =>
    dealerQuiet.post(asItCame, `${KPI_PATH}/rules`, { additionalEmails, rules, enabled }),
};
