/*
 * Builds analytics names from a service class: switching class 18 off gives 'filter_tv_off', and
 * opening the base options of class 1 gives 'internet_main_tap'.
 */
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';

const TYPE_WORDS: Record<number, string> = {
  1: 'internet',
  2: 'tv',
  18: 'tv',
  3: 'homephone',
  4: 'smarthome',
  5: 'mobilephone',
};

/**
 * Keeps the name well formed for a class without a word.
 */
const wordOf = (svcClassId: number) => TYPE_WORDS[svcClassId] ?? 'other';

export const sendServiceMetrics = (svcClassId: number, state: 'on' | 'off') =>
  trackVsm(VsmAnalyticsSteps.Step2, `filter_${wordOf(svcClassId)}_${state}`);

export const sendOptionMetric = (
  svcClassId: number,
  kind: 'main' | 'optional',
  action: 'tap' | 'select',
) => trackVsm(VsmAnalyticsSteps.Step3, `${wordOf(svcClassId)}_${kind}_${action}`);
