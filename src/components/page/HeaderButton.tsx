import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';

interface HeaderButtonProps {
  icon: ImageSourcePropType;
  accessibilityLabel: string;
  /** How far the touch area reaches beyond the icon, on every side. */
  reach: number;
  onPress?: () => void;
  testID?: string;
}

/** An icon of the header bar that takes no more room than its picture. */
export function HeaderButton({ icon, reach, onPress, ...pressableProps }: HeaderButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      onPress={() => onPress?.()}
      style={({ pressed }) => [{ padding: reach, margin: -reach }, pressed && styles.pressed]}
    >
      <Image source={icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.4 } });
