import { useState } from 'react';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { LoadFailure } from '@/components/page/LoadFailure';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { style } from '@/components/theme/style';
import { useLookUp } from '../../look-ups/useLookUp';
import type { KpiScreenProps } from '../routes';
import { MonobrandKPINotificationScreenComponent } from './MonobrandKPINotificationScreenComponent';
import { loadRules } from './rulesCalls';

const SCREEN = 'MonobrandKPINotificationScreen';

/** The rules for letters about the KPI. A save replaces them all, so there is no form without them. */
export function MonobrandKPINotificationScreenContainer({
  navigation,
}: KpiScreenProps<typeof SCREEN>) {
  useNoPopupOnFocus();
  const [tries, setTries] = useState(0);
  const loaded = useLookUp(`rules ${tries}`, loadRules, 'The notification rules did not come');

  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Настройка уведомлений к отчету"
      isShowRightButton={false}
      testID={SCREEN}
    >
      <Loader containerStyle={style.container} showLoader={loaded.isLoading} />
      {loaded.hasFailed && (
        <LoadFailure onRetry={() => setTries(tries + 1)} text="Не удалось загрузить правила" />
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
