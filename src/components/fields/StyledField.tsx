/*
 * Shows a value with an optional label above, a description below and an icon at the end, and
 * fades the whole while it is pressed. The press handlers move a shared progress, and an animated
 * style turns that into opacity, so the fade needs no new render. Other pressable props pass
 * through to the Pressable.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '@/app/config/colors';
import { usePressProgress } from '../buttons/pressProgress';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { brokenAtBlanks, formatToPhoneNumber } from '../text/textFormatters';

interface StyledFieldProps extends Omit<PressableProps, 'children' | 'style'> {
  label?: string;
  value: string;
  /** Stands under the value. */
  description?: string;
  icon?: ImageSourcePropType;
  showIcon?: boolean;
  /**
   * When off, the opacity stays 1; the press handlers are attached all the same.
   */
  isAnimationEnabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  contentWrapper?: StyleProp<ViewStyle>;
  leftContentStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/**
 * Eleven digits that start with 7 and nothing else: 79991234567 is formatted as a phone number,
 * while +79991234567 is shown as it came. Without the g flag, test keeps no position between
 * calls.
 */
const PHONE_NUMBER = /^7\d{10}$/;

/** A line of information that can be pressed. */
export function StyledField({
  label,
  value,
  description,
  icon = icons.ChevronRightBlackIcon,
  showIcon = true,
  isAnimationEnabled = true,
  containerStyle,
  contentWrapper,
  leftContentStyle,
  labelStyle,
  valueStyle,
  iconStyle,
  testID,
  onPressIn,
  onPressOut,
  ...pressableProps
}: StyledFieldProps) {
  const { progress, pressHandlers } = usePressProgress(100, 200);
  // Progress 0 gives full opacity, 0.5 gives 0.75 and 1 gives 0.5.
  const fading = useAnimatedStyle(() => ({
    opacity: isAnimationEnabled ? interpolate(progress.get(), [0, 1], [1, 0.5]) : 1,
  }));

  // The caller's onPressIn and onPressOut go through pressHandlers, which is spread last; left
  // among the other props, they could be replaced by it.
  return (
    <Pressable
      accessibilityRole="button"
      style={containerStyle}
      testID={testID}
      {...pressableProps}
      {...pressHandlers(onPressIn, onPressOut)}
    >
      <Animated.View style={fading}>
        {label ? (
          <TextStyled style={[styles.label, labelStyle]} testID={testId(testID, 'Label')}>
            {label}
          </TextStyled>
        ) : null}
        <View style={[styles.row, contentWrapper]}>
          <View style={[styles.texts, leftContentStyle]}>
            <TextStyled style={valueStyle} testID={testId(testID, 'Value')}>
              {PHONE_NUMBER.test(value) ? brokenAtBlanks(formatToPhoneNumber(value)) : value}
            </TextStyled>
            {description ? (
              <TextStyled style={styles.description} testID={testId(testID, 'Description')}>
                {description}
              </TextStyled>
            ) : null}
          </View>
          {showIcon && <Image source={icon} style={iconStyle} />}
        </View>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The texts take the free width, which pushes the icon to the end and lets a long value wrap.
 */
const styles = StyleSheet.create({
  label: { color: colors.gray },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  texts: { flex: 1 },
  description: { marginTop: 4 },
});
