/*
 * Draws a square box with a tick and, when there is one, a title beside it, all in one pressable
 * row. It holds no state: a press only calls onPress, and the box changes when the owner passes
 * another value. The tick is mounted in both states and merely takes the unchecked box's colour
 * when value is false.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { CheckMarkSvg } from './CheckMarkSvg';

interface CheckboxProps {
  title?: string;
  value?: boolean;
  onPress?: () => void;
  size?: number;
  backgroundColor?: string;
  checkedBackgroundColor?: string;
  border?: boolean;
  borderColor?: string;
  checkMarkColor?: string;
  /** Laid over the box. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Checkbox({
  title,
  value = false,
  onPress,
  size = 16,
  backgroundColor = colors.white,
  checkedBackgroundColor = colors.checkboxBlue,
  border = true,
  borderColor = colors.checkboxBlue,
  checkMarkColor = colors.white,
  style,
  testID,
}: CheckboxProps) {
  // The border lies inside the size: at 16, a border of 1 on both sides leaves 14, and the
  // paddings of 1 and 2 in the box style leave 11 points of height. An empty title counts as none,
  // so it gets no gap.
  const look = {
    width: size,
    height: size,
    borderWidth: border ? 1 : 0,
    borderColor,
    backgroundColor: value ? checkedBackgroundColor : backgroundColor,
    marginRight: title ? 8 : 0,
  };
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={value}
      hitSlop={8}
      onPress={onPress}
      style={styles.row}
      testID={testID}
    >
      <View style={[styles.box, look, style]}>
        <CheckMarkSvg
          color={value ? checkMarkColor : backgroundColor}
          testID={testId(testID, 'CheckMarkSvg')}
        />
      </View>
      {title ? (
        <TextStyled style={styles.title} testID={testId(testID, 'TextStyled')}>
          {title}
        </TextStyled>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 1,
    paddingBottom: 2,
    borderRadius: 4,
  },
  title: { flexShrink: 1 },
});
