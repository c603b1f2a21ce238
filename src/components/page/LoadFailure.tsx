import { StyleSheet, View } from 'react-native';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { colors } from '@/app/config/colors';
import { Button } from '../buttons/Button';
import { TextStyled } from '../text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';

/** Stands in place of what did not load; it tries again by itself when the connection is back. */
export function LoadFailure({ text, onRetry }: { text: string; onRetry: () => void }) {
  useConnectionReturn(onRetry);
  return (
    <View style={styles.block}>
      <TextStyled style={styles.text}>{text}</TextStyled>
      <Button onPress={onRetry} title="Повторить" />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, justifyContent: 'center', gap: 20, padding: HORIZONTAL_PAGE_PADDING },
  text: { color: colors.gray, textAlign: 'center' },
});
