import type { StyleProp, TextStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from '@/app/config/colors';
import { TextStyled } from '../text/TextStyled';

interface FloatingTitleProps {
  children?: string;
  /** Whether it rests in the empty field like a hint. */
  isResting: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** The title of a form field, which makes room when the field gets its text. */
export function FloatingTitle({ children, isResting, style, testID }: FloatingTitleProps) {
  return (
    <Animated.View style={[styles.title, isResting ? styles.resting : styles.floating]}>
      <TextStyled
        // The field itself carries the title for a screen reader.
        aria-hidden
        numberOfLines={1}
        style={[{ color: colors.lightGray }, style]}
        testID={testID}
      >
        {children}
      </TextStyled>
    </Animated.View>
  );
}

const styles = css.create({
  title: {
    position: 'absolute',
    left: 15,
    right: 15,
    top: 19,
    pointerEvents: 'none',
    transformOrigin: 'top left',
    transitionProperty: 'transform',
    transitionDuration: 150,
  },
  resting: { transform: [{ translateY: 0 }, { scale: 1 }] },
  // From 15 points to 12.
  floating: { transform: [{ translateY: -12 }, { scale: 0.8 }] },
});
