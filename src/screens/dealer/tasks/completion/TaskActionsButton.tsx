/*
 * Draws a round edit button pinned to the lower right corner of its parent and passes presses on.
 * It decides nothing about when it is shown; that is left to whoever mounts it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { BouncedTouchable } from '@/components/buttons/BouncedTouchable';
import { icons } from '@/components/pictures/icons';

/** Floats over the corner of a task that waits for the user. */
export function TaskActionsButton({ onPress, testID }: { onPress: () => void; testID?: string }) {
  // Keeps the button clear of the system's bottom area: an inset of 34 puts it 50 above the edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.corner, { bottom: bottom + 16 }]}>
      <BouncedTouchable
        accessibilityLabel="Обработать задачу"
        hitSlop={8}
        onPress={onPress}
        style={styles.button}
        testID={testID}
      >
        <Image source={icons.EditWhiteIcon} />
      </BouncedTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16 },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.black,
  },
});
