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

/** From 15 points to 12. */
const SCALE = 0.8;
/** A text is cut before it is scaled, so it needs the room that it is going to gain. */
const WIDENED = { width: `${100 / SCALE}%`, maxWidth: `${100 / SCALE}%` } as const;

/** The title of a form field, which makes room when the field gets its text. */
export function FloatingTitle({ children, isResting, style, testID }: FloatingTitleProps) {
  return (
    <Animated.View style={[styles.title, isResting ? styles.resting : styles.floating]}>
      <TextStyled
        // The field itself carries the title for a screen reader.
        aria-hidden
        numberOfLines={1}
        style={[{ color: colors.lightGray }, !isResting && WIDENED, style]}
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
  floating: { transform: [{ translateY: -12 }, { scale: SCALE }] },
});
