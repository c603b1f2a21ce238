import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { getCurrentRouteName } from '@/app/navigation/navigationService';
import { useAppSelector } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { PopupLayer } from '../popups/PopupLayer';

interface FullScreenLoaderProps {
  /** Drawn under the spinner while the partner's address check is running. */
  addressCheckHint?: ReactNode;
}

/** The app's one loading layer; while it is up, nothing beneath it can be pressed or left. */
export function FullScreenLoader({ addressCheckHint }: FullScreenLoaderProps) {
  const isLoading = useAppSelector(({ app }) => app.isLoading);
  // The check takes minutes: an access code that came up beneath must stay within reach.
  const isCheckingAddress = useAppSelector(
    ({ app }) =>
      app.isLoading &&
      app.isShowVsmHint &&
      (app.pinReenterNeeded === true || getCurrentRouteName() === 'VsmClientAddress'),
  );

  // What is on its way cannot be walked out of.
  useEffect(() => (isLoading ? appLifecycle.onBackKey(() => true) : undefined), [isLoading]);

  if (!isLoading) return null;
  return (
    <PopupLayer
      accessibilityLabel="Загрузка"
      style={[StyleSheet.absoluteFill, styles.layer]}
      testID="App.FullScreenLoader"
    >
      <View style={styles.upperHalf} />
      <ActivityIndicator color={colors.white} size="large" />
      {isCheckingAddress && addressCheckHint}
    </PopupLayer>
  );
}

const styles = StyleSheet.create({
  layer: { backgroundColor: colors.shadowedBlack },
  upperHalf: { height: '50%' },
});
