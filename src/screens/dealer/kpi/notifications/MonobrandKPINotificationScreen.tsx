import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { colors } from '@/app/config/colors';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { Button } from '@/components/buttons/Button';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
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
  const tryAgain = () => {
    if (loaded.hasFailed) setTries(tries + 1);
  };
  useConnectionReturn(tryAgain);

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
        <View style={styles.failure}>
          <TextStyled style={styles.failureText}>Не удалось загрузить правила</TextStyled>
          <Button onPress={tryAgain} title="Повторить" />
        </View>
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

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', gap: 20, padding: HORIZONTAL_PAGE_PADDING },
  failureText: { color: colors.gray, textAlign: 'center' },
});
