/*
 * Keeps the steps of the order in one table, which supplies both the progress numbers and the step
 * names sent to analytics.
 */
import { trackEvent } from '@/app/analytics/analytics';

/** The steps in their order, each by its name in the analytics. */
export const VsmAnalyticsSteps = {
  Step1: 'step1_address',
  Step2: 'step2_tariffs',
  Step3: 'step3_tariff_details',
  Step4: 'step4_client_info',
  Step5: 'step5_master_visit',
  Step6: 'step6_check_data',
} as const;

export type VsmStep = (typeof VsmAnalyticsSteps)[keyof typeof VsmAnalyticsSteps];

const STEPS = Object.values(VsmAnalyticsSteps);
const TOTAL_VSM_STEPS = STEPS.length;

/**
 * Counts from one by the place in the table: 'step3_tariff_details' gives step 3 of 6.
 */
export const progressOf = (step: VsmStep) => ({
  currentStep: STEPS.indexOf(step) + 1,
  totalSteps: TOTAL_VSM_STEPS,
});

export const trackVsm = (level2: string, level3?: string, level4?: string) =>
  trackEvent('vsk', level2, level3, level4);
