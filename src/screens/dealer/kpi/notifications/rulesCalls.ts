import { dealerMonobrandKPI } from '@/api/groups/dealerMonobrandKPI';
import { rememberSession } from '@/api/rememberSession';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { MB_KPI_DEALER } from '../../model/analyticsLevels';
import type { MonobrandNotificationOption, MonobrandNotificationSettings } from '../../model/kpi';

export const report = (event: string) => trackEvent(MB_KPI_DEALER, 'settings', event);

/** What a rule can be about. */
export interface RuleOptions {
  notificationIndicators: MonobrandNotificationOption[];
  notificationConditions: MonobrandNotificationOption[];
}

export interface LoadedRules {
  /** None for somebody who has never saved any. */
  settings?: MonobrandNotificationSettings;
  options: RuleOptions;
}

export async function loadRules(): Promise<LoadedRules> {
  const [settings, notificationConditions, notificationIndicators] = await Promise.all([
    dealerMonobrandKPI.fetchRulesData(),
    dealerMonobrandKPI.fetchNotificationConditions(),
    dealerMonobrandKPI.fetchNotificationIndicators(),
  ]);
  // A page that is no answer of the gateway's reads as empty too; a save would wipe the rules.
  if (!settings && notificationIndicators.length === 0) throw new Error('Nothing has come');
  return {
    settings: settings || undefined,
    options: { notificationIndicators, notificationConditions },
  };
}

/** Replaces all stored settings, and tells whether that was done. */
export const saveRules = (settings: MonobrandNotificationSettings) =>
  underLoader(async () => {
    const isSameSession = await rememberSession();
    const isSaved = await dealerMonobrandKPI.saveNotificationRules(settings).then(
      () => true,
      () => false,
    );
    if (!(await isSameSession())) return false;
    if (isSaved) report('save');
    else store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
    return isSaved;
  });
