/*
 * Shows a spinner in the middle of a white block while `showLoader` is true, and takes no room at
 * all otherwise.
 */
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';

interface LoaderProps {
  showLoader: boolean;
  size?: ActivityIndicatorProps['size'];
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A block that says that something is on its way. */
export function Loader({
  showLoader,
  size = 'large',
  color = colors.blue,
  containerStyle,
  testID,
}: LoaderProps) {
  if (!showLoader) return null;
  // `containerStyle` comes last, so a caller can replace the white background or the stacking
  // order as well as add a size.
  return (
    <View style={[styles.block, containerStyle]} testID={testID}>
      <ActivityIndicator accessibilityLabel="Загрузка" color={color} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    zIndex: 2,
  },
});
