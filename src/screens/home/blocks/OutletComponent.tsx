/*
 * Draws the row with the active outlet, which opens the screen for changing it, and below it the
 * discount message. The outlet's code and whether it has been checked come from the store, the
 * message from the parent. The message has three states that must be kept apart: undefined while
 * it is awaited, an empty text when there is nothing to tell, and words to show.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { OutletIconSvg } from '@/components/pictures/drawings';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';

/** A message's place is kept from the start: opened or closed later, it would move the tiles under the finger. */
function useSteadyPlace(message: string | undefined) {
  // Leaving the screen is the moment when an empty place may close, because nobody sees the tiles
  // move then.
  const isSeen = useIsFocused();
  const [wasKept, setKept] = useState(false);
  // An awaited message (undefined) and one with words both hold the place. An empty one holds it
  // only if it was there before and the screen is still in focus; a message that is empty from the
  // start gets none.
  const isKept = message !== '' || (wasKept && isSeen);
  // State set while drawing makes React draw again at once, before anything is shown. The
  // comparison is what ends this: without it the component would draw without end.
  if (isKept !== wasKept) setKept(isKept);
  return isKept;
}

interface OutletComponentProps {
  /** What an employee of the operator is told of the discount here; none while that is on its way. */
  discountMessage: string | undefined;
  testID?: string;
}

/** Where the seller works now, and the way to change it. */
export function OutletComponent({ discountMessage, testID }: OutletComponentProps) {
  const navigation = useSellerNavigation();
  // The code can be there before the check is over, so it is shown beside the loader.
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  // The home asks for the active outlet as soon as it opens.
  const isLoading = useAppSelector(({ user }) => !user.outletChecked);
  const hasPlace = useSteadyPlace(discountMessage);
  // Both are needed: with the code 7 and the check still running, the row stays disabled.
  const canChange = Boolean(outletCode) && !isLoading;

  return (
    <View style={styles.block}>
      <Pressable
        accessibilityRole="button"
        aria-disabled={!canChange}
        disabled={!canChange}
        onPress={() => outletCode && navigation.navigate('ChangeOutletScreen', { outletCode })}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        testID={testID}
      >
        <OutletIconSvg size={24} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <TextStyled style={styles.outlet} testID={testId(testID, 'Outlet')}>
              {`Торговая точка ${outletCode ?? ''}`}
            </TextStyled>
            <Loader showLoader={isLoading} size="small" />
          </View>
          <TextStyled style={!outletCode && styles.unknown}>Изменить</TextStyled>
        </View>
        <Image source={icons.ChevronRightBlackIcon} />
      </Pressable>
      {hasPlace && (
        <View style={styles.place}>
          {discountMessage && (
            <TextStyled style={styles.discount} testID={testId(testID, 'Discount')}>
              {discountMessage}
            </TextStyled>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The least height of the place holds the room while there are no words; a message of several
 * lines can still make it grow.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 20 },
  outlet: { flexShrink: 1, fontFamily: fonts.KumraTextSansWebSHORTbold },
  unknown: { color: colors.gray },
  place: { minHeight: 44 },
  discount: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 10,
    backgroundColor: colors.lightGray4,
    overflow: 'hidden',
  },
});
