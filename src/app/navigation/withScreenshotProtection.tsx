import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { appLifecycle } from '@/platform/appLifecycle';
import { log } from '@/platform/log';
import { screenshots } from '@/platform/screenshots';

export const forbidScreenshotFunction = () =>
  screenshots.forbid().catch((error) => log.warn('ERROR while screenshot preventing', error));

export const allowScreenshotFunction = () =>
  screenshots.allow().catch((error) => log.warn('ERROR while screenshot allowing', error));

/** Wraps a screen with personal data: no screenshots, and a cover while the app is not in front. */
export function withScreenshotProtection<Props extends object>(Screen: ComponentType<Props>) {
  return function ScreenshotProtection(props: Props) {
    const [phase, setPhase] = useState(appLifecycle.current);
    useEffect(() => appLifecycle.onChange(setPhase), []);

    useFocusEffect(
      useCallback(() => {
        // One turn later, so that the screen that is being left has allowed them before.
        const forbidding = setTimeout(forbidScreenshotFunction);
        return () => {
          clearTimeout(forbidding);
          allowScreenshotFunction();
        };
      }, []),
    );

    return (
      <>
        <Screen {...props} />
        {phase !== 'active' && (
          <View style={[StyleSheet.absoluteFill, styles.cover]} testID="PrivacyCover" />
        )}
      </>
    );
  };
}

const styles = StyleSheet.create({
  cover: { backgroundColor: colors.white, zIndex: 9999 },
});
