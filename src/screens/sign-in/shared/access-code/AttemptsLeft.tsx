import { useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';
import { ALL_ATTEMPTS } from './accessCode';

/** Says after a wrong code how many more may be entered. */
export function AttemptsLeft({ attempts, testID }: { attempts: number; testID: string }) {
  const isCounted = attempts > 0 && attempts < ALL_ATTEMPTS;
  const count = attempts === 1 ? 'Осталась 1 попытка' : `Осталось ${attempts} попытки`;
  const text = isCounted ? `${count} ввода` : '';
  useEffect(() => {
    if (text && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return (
    <View aria-live="assertive" role="alert" style={styles.attempts}>
      <TextStyled testID={testID}>{text}</TextStyled>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high without a text as with one.
  attempts: { minHeight: 20, alignItems: 'center' },
});
