/*
 * Draws a coloured row of an optional picture and a text, which acts as a button only if the
 * caller gives an action.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

interface InfoBlockItemProps {
  buttonText: string;
  onPress?: () => void;
  icon?: ImageSourcePropType;
  color?: string;
  /**
   * Zero is kept, as the default of 30 steps in only for undefined.
   */
  marginTop?: number;
  testID?: string;
}

/** A notice; with an action it can be pressed. */
export function InfoBlockItem({
  buttonText,
  onPress,
  icon,
  color = colors.verySlightBlue,
  marginTop = 30,
  testID,
}: InfoBlockItemProps) {
  // Without `onPress` the role is undefined and the `Pressable` disabled, so no button is
  // announced and the faded look does not appear.
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        styles.block,
        icon ? styles.withIcon : styles.textOnly,
        { backgroundColor: color, marginTop },
        pressed && styles.pressed,
      ]}
      testID={testID}
    >
      {icon && <Image resizeMode="contain" source={icon} style={styles.icon} />}
      <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
        {buttonText}
      </TextStyled>
    </Pressable>
  );
}

/**
 * `flex: 1` gives the text the width the picture leaves, so a long one wraps inside the row.
 */
const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginHorizontal: 16,
    paddingVertical: 16,
    borderRadius: 10,
  },
  withIcon: { paddingLeft: 18, paddingRight: 18 },
  textOnly: { paddingHorizontal: 18 },
  pressed: { opacity: 0.7 },
  icon: { width: 24, height: 24, marginRight: 18 },
  text: { flex: 1 },
});
