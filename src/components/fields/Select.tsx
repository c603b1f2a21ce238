/*
 * Draws a frame with a title, a value and an icon; it opens nothing itself and only passes presses
 * on. The field and the icon are separate pressables in one frame, so the first can be disabled
 * while the second answers. The title rests in the field while the value is empty and floats above
 * it otherwise. The one state kept here is whether the field is being pressed, for the border.
 */
import { useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { FloatingTitle } from './FloatingTitle';
import { fieldLabel } from './fieldLabel';

interface SelectProps {
  value?: string;
  /** The field's title. */
  placeholder: string;
  onPress?: () => void;
  icon?: ImageSourcePropType;
  /** The icon answers in a disabled field too, so that it can say why. */
  onPressIcon?: () => void;
  /** What a press on the icon does, for screen readers. */
  iconLabel?: string;
  isShowIcon?: boolean;
  /**
   * Turns off the field alone; without onPressIcon, the icon still calls onPress.
   */
  isDisabled?: boolean;
  isError?: boolean;
  /** Cuts the value to one line. */
  useNumberOfLines?: boolean;
  selectStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Looks like a text field, and opens a choice elsewhere. */
export function Select({
  value = '',
  placeholder,
  onPress,
  icon = icons.ChevronDownIcon,
  onPressIcon,
  iconLabel = placeholder,
  isShowIcon = true,
  isDisabled = false,
  isError = false,
  useNumberOfLines = true,
  selectStyle,
  iconStyle,
  placeholderStyle,
  testID,
}: SelectProps) {
  // Follows the finger from press-in to press-out. A disabled field starts no press, so its border
  // doesn't change.
  const [isTouched, setTouched] = useState(false);
  // Error comes after touch, so the red border stays while the finger is down; selectStyle comes
  // last and may replace both.
  return (
    <View style={[styles.frame, isTouched && styles.touched, isError && styles.error, selectStyle]}>
      <Pressable
        accessibilityLabel={fieldLabel(placeholder, value, isError)}
        accessibilityRole="button"
        disabled={isDisabled}
        onPress={onPress}
        onPressIn={() => setTouched(true)}
        onPressOut={() => setTouched(false)}
        style={[styles.field, isShowIcon && styles.besideIcon]}
        testID={testID}
      >
        <FloatingTitle
          isResting={!value}
          style={placeholderStyle}
          testID={testId(testID, 'Placeholder')}
        >
          {placeholder}
        </FloatingTitle>
        <TextStyled
          numberOfLines={useNumberOfLines ? 1 : undefined}
          testID={testId(testID, 'TextStyled')}
        >
          {value}
        </TextStyled>
      </Pressable>
      {isShowIcon && (
        <Pressable
          accessibilityLabel={iconLabel}
          accessibilityRole="button"
          // Without an action of its own it would only be the same button twice.
          accessible={Boolean(onPressIcon)}
          aria-hidden={!onPressIcon}
          onPress={onPressIcon ?? onPress}
          style={styles.icon}
          tabIndex={onPressIcon ? 0 : -1}
          testID={testId(testID, 'Icon')}
        >
          <Image source={icon} style={iconStyle} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The heights add up for one line: 60 less two borders of 1 is 58, and the paddings of 28 and 10
 * leave 20 for the value. The icon is laid over the frame and takes no room in it, so besideIcon
 * keeps 48 points at that side free of text.
 */
const styles = StyleSheet.create({
  frame: {
    minHeight: 60,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.veryLightGray,
  },
  touched: { borderColor: colors.lightGray },
  error: { borderColor: colors.red },
  field: { flexGrow: 1, paddingTop: 28, paddingBottom: 10, paddingHorizontal: 15 },
  besideIcon: { paddingRight: 48 },
  icon: {
    position: 'absolute',
    right: -1,
    top: 2,
    width: 52,
    alignItems: 'center',
    paddingVertical: 16,
  },
});
