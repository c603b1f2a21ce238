/*
 * Draws a rounded text button in three looks, with a spinner beside the title while it loads.
 * `type` picks one entry from each style table: the face and the title, and while disabled the
 * overrides laid over them. Nothing is kept between renders, so `disabled` and `isLoading` hold
 * just as long as the caller passes them.
 */
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { ShrinkingPressable } from './ShrinkingPressable';

export type ButtonType = 'primary' | 'secondary' | 'blackStroke';

export interface ButtonProps {
  title?: string;
  /**
   * Called without arguments: the press event is dropped on the way.
   */
  onPress?: () => void;
  type?: ButtonType;
  disabled?: boolean;
  /**
   * Adds the spinner and marks the button busy, but leaves it pressable; pass `disabled` as well
   * to block presses.
   */
  isLoading?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** What a screen reader says in place of the title. */
  accessibilityLabel?: string;
  testID?: string;
}

/** The rounded text button. Screens place `ButtonOneTap`, which forgives a double tap. */
export function Button({
  title,
  onPress,
  type = 'primary',
  disabled = false,
  isLoading = false,
  buttonStyle,
  textStyle,
  accessibilityLabel,
  testID,
}: ButtonProps) {
  // Later entries of a style array win, so the disabled look covers the type's, and the caller's
  // `buttonStyle` and `textStyle` cover both.
  return (
    <ShrinkingPressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-busy={isLoading}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onPress?.()}
      scaleTo={0.96}
      style={[styles.face, faces[type], disabled && disabledFaces[type], buttonStyle]}
      testID={testID}
    >
      <TextStyled
        title
        style={[styles.title, titles[type], disabled && disabledTitles[type], textStyle]}
        testID={testId(testID, 'TextStyled')}
      >
        {title}
      </TextStyled>
      {isLoading && (
        <ActivityIndicator color={titles[type].color} size="small" style={styles.busy} />
      )}
    </ShrinkingPressable>
  );
}

const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    paddingVertical: 14,
    paddingHorizontal: 36,
    borderRadius: 24,
    marginBottom: 15,
  },
  title: { flexShrink: 1, fontSize: 15, letterSpacing: 0.3, textAlign: 'center' },
  // Higher than the title, yet the button keeps its height.
  busy: { marginLeft: 4, marginVertical: -4 },
});

const faces = StyleSheet.create({
  primary: { backgroundColor: colors.black },
  secondary: { backgroundColor: colors.white },
  blackStroke: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.black },
});

/**
 * Each type shows its disabled state in one place: primary in the face, secondary in the title,
 * blackStroke by fading face, border and title together. The empty entries keep the lookup by
 * `type` complete.
 */
const disabledFaces = StyleSheet.create({
  primary: { backgroundColor: colors.gray },
  secondary: {},
  blackStroke: { opacity: 0.5 },
});

/**
 * The spinner reads its colour from here too, so each entry needs a `color`.
 */
const titles = StyleSheet.create({
  primary: { color: colors.white },
  secondary: { color: colors.black },
  blackStroke: { color: colors.black },
});

const disabledTitles = StyleSheet.create({
  primary: {},
  secondary: { color: colors.gray },
  blackStroke: {},
});
