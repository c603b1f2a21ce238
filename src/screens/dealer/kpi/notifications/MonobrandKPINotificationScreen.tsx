/*
 * Loads the notification rules and shows a loader, a failure with a retry, or the form, depending
 * on how far the loading has come. The form is mounted only when a value is there, so it can build
 * its first state from it. A successful save leads back to the dashboard.
 */
import { useLoaded } from '@/api/useLoaded';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { LoadFailure } from '@/components/page/LoadFailure';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { style } from '@/components/theme/style';
import type { KpiScreenProps } from '../routes';
import { MonobrandKPINotificationScreenComponent } from './MonobrandKPINotificationScreenComponent';
import { loadRules } from './rulesCalls';

const SCREEN = 'MonobrandKPINotificationScreen';

/** The rules for letters about the KPI. A save replaces them all, so there is no form without them. */
export function MonobrandKPINotificationScreenContainer({
  navigation,
}: KpiScreenProps<typeof SCREEN>) {
  useNoPopupOnFocus();
  const loaded = useLoaded('rules', loadRules, 'The notification rules did not come');

  // The failure is hidden while a retry is running, so it never stands beside the loader. On the
  // way back, merge lets the dashboard keep the params it already has.
  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Настройка уведомлений к отчету"
      isShowRightButton={false}
      testID={SCREEN}
    >
      <Loader containerStyle={style.container} showLoader={loaded.isLoading} />
      {loaded.hasFailed && !loaded.isLoading && (
        <LoadFailure onRetry={loaded.askAgain} text="Не удалось загрузить правила" />
      )}
      {loaded.value && (
        <MonobrandKPINotificationScreenComponent
          {...loaded.value}
          onSaved={() => navigation.popTo('MonobrandKPIScreen', undefined, { merge: true })}
        />
      )}
    </ScreenWrapper>
  );
}
