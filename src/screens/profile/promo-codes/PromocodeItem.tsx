/*
 * Draws both faces of a promo code card on top of each other and turns them about the vertical
 * axis. The caller owns the side: a press on a corner calls onTurn, the new isBackShown comes back
 * as a prop, and an effect springs one shared angle towards it. Both faces read that angle, half a
 * turn apart, so that one faces the viewer when the other faces away.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { copyText } from '@/api/device/copyText';
import type { PromocodeEntry } from '@/api/groups/simcard';
import { colors } from '@/app/config/colors';
import { testId } from '@/components/testId';
import { CARD_SHADOW } from '@/components/theme';
import { CardBack } from './CardBack';
import { CardFront } from './CardFront';

const HALF_TURN = 180;
const SPRING = { stiffness: 230, damping: 37, mass: 1 };

interface PromocodeItemProps {
  item: PromocodeEntry;
  isBackShown: boolean;
  onTurn: () => void;
  testID?: string;
}

/** A card with two faces, which turns over at a press on its corner. */
export function PromocodeItem({ item, isBackShown, onTurn, testID }: PromocodeItemProps) {
  // Starts at the side asked for, so a card that is mounted with its back up doesn't spin into
  // place.
  const angle = useSharedValue(isBackShown ? HALF_TURN : 0);
  useEffect(() => {
    angle.set(withSpring(isBackShown ? HALF_TURN : 0, SPRING));
  }, [isBackShown, angle]);

  const face = {
    item,
    // Copies the code as it stands in the item, though the face shows it in capitals.
    onPressCode: () => copyText(item.value, 'Промокод скопирован', colors.blue),
    onPressInfo: onTurn,
  };
  return (
    <View style={styles.card} testID={testID}>
      <Face angle={angle} isShown={!isBackShown} startAngle={0}>
        <CardFront {...face} testID={testId(testID, 'CardFront')} />
      </Face>
      <Face angle={angle} isShown={isBackShown} startAngle={HALF_TURN}>
        <CardBack {...face} testID={testId(testID, 'CardBack')} />
      </Face>
    </View>
  );
}

interface FaceProps {
  isShown: boolean;
  angle: SharedValue<number>;
  startAngle: number;
  children: ReactNode;
}

function Face({ isShown, angle, startAngle, children }: FaceProps) {
  // At angle 0 the front stands at 0 and the back at 180 degrees; at angle 180 the front is at 180
  // and the back at 360, which faces the viewer again. backfaceVisibility hides the one at 180.
  const turned = useAnimatedStyle(() => ({
    transform: [{ perspective: 1000 }, { rotateY: `${startAngle + angle.get()}deg` }],
  }));
  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[styles.face, startAngle > 0 && styles.over, turned]}
    >
      <View style={!isShown && styles.hidden}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Side by side, the faces are as high as the higher one; then one is drawn over the other.
  card: { flexDirection: 'row' },
  over: { marginLeft: '-100%' },
  face: {
    width: '100%',
    flexShrink: 0,
    padding: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
    backfaceVisibility: 'hidden',
    pointerEvents: 'box-none',
    boxShadow: CARD_SHADOW,
  },
  hidden: {
    pointerEvents: 'none',
    // In a browser the keyboard would still find the buttons. They go when the card has turned.
    ...{ visibility: 'hidden', transitionProperty: 'visibility', transitionDuration: '300ms' },
  },
});
