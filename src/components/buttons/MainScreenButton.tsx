/*
 * Draws a card with an icon and a bold title, side by side while they fit and stacked when they
 * don't. The title asks for a width that follows the system's font scale, and the wrapping row of
 * the tile decides from it. Presses go straight to the caller's `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { CARD_SHADOW } from '../theme';
import { fonts, LARGEST_TYPE } from '../theme/fonts';
import { BouncedTouchable } from './BouncedTouchable';

interface MainScreenButtonProps {
  /**
   * May hold line breaks for the tile. The spoken label turns each run of white space into one
   * space, so "a\nb" is read as "a b".
   */
  title: string;
  icon: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** Shares its row with another tile. */
  halfScreen?: boolean;
  testID?: string;
}

/** The room of the longest word in a tile's title. */
const WORD = 82;

/** A tile that leads to a kind of work: the home's, and their like elsewhere. */
export function MainScreenButton({
  title,
  icon,
  onPress,
  disabled = false,
  halfScreen = false,
  testID,
}: MainScreenButtonProps) {
  // At scale 1 the title asks for 82, so icon, gap and title need 40 + 10 + 82 = 132 of inner
  // width before the row wraps. The cap at LARGEST_TYPE keeps a larger system setting from forcing
  // the wrap any sooner.
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.place, halfScreen && styles.half]}>
      <BouncedTouchable
        accessibilityLabel={title.replace(/\s+/g, ' ')}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onPress}
        scaleTo={0.95}
        style={[styles.tile, disabled && styles.disabled]}
        testID={testID}
      >
        <View style={styles.icon}>{icon}</View>
        <TextStyled
          style={[styles.title, { flexBasis: WORD * Math.min(fontScale, LARGEST_TYPE) }]}
          testID={testId(testID, 'TextStyled')}
        >
          {title}
        </TextStyled>
      </BouncedTouchable>
    </View>
  );
}

/**
 * `half` starts tiles from a basis of 0, so two in a row grow to equal widths whatever their
 * titles. `disabled` must come after `tile` in the style array, since it replaces the border
 * colour and the shadow.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1 },
  half: { flexBasis: 0 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    // In large type the title stands under the icon.
    flexWrap: 'wrap',
    alignContent: 'center',
    minHeight: 72,
    padding: 10,
    columnGap: 10,
    rowGap: 4,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  disabled: { opacity: 0.29, borderColor: colors.slightlyBlue, boxShadow: 'none' },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightGray4,
  },
  title: { flexGrow: 1, flexShrink: 1, fontFamily: fonts.KumraTextSansWebSHORTbold },
});
