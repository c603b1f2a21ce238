import type { ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { SaleFrame } from '../shared/SaleFrame';

/** Tariff and number are chosen aside from the sale's steps, and count for themselves. */
export const ChoiceFrame = (frame: ScreenWrapperProps) => (
  <SaleFrame
    backButton
    disableTouchable
    invertedColor={false}
    progressBar={{ currentStep: 1, totalSteps: 2 }}
    {...frame}
  />
);
