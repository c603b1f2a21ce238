/*
 * Draws a pressable tile with an icon beside its title. The outer view takes the tile's place in
 * the row, and the touchable inside it carries the look and the press. `halfScreen` works on both
 * levels: it changes how the place is shared and how icon and title are laid out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { BouncedTouchable } from '@/components/BouncedTouchable';
import { TextStyled } from '@/components/TextStyled';
import { testId } from '@/components/testId';
import { fonts } from '@/components/theme/fonts';

interface MainScreenButtonProps {
  /**
   * May hold line breaks for the layout. The spoken label turns each run of white space into one
   * space, so "Home\ninternet" is read as "Home internet".
   */
  title: string;
  icon: ReactNode;
  onPress: () => void;
  /**
   * Stops the press, fades the tile and is also told to screen readers.
   */
  disabled?: boolean;
  /** Shares its row with another tile. */
  halfScreen?: boolean;
  testID?: string;
}

/** A tile of the home screen. */
export const MainScreenButton = ({
  title,
  icon,
  onPress,
  disabled = false,
  halfScreen = false,
  testID,
}: MainScreenButtonProps) => (
  <View style={[styles.place, halfScreen && styles.half]}>
    <BouncedTouchable
      accessibilityLabel={title.replace(/\s+/g, ' ')}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      scaleTo={0.95}
      style={[styles.tile, halfScreen && styles.narrow, disabled && styles.disabled]}
      testID={testID}
    >
      <View style={styles.icon}>{icon}</View>
      <TextStyled
        style={[styles.title, !halfScreen && styles.whole]}
        testID={testId(testID, 'TextStyled')}
      >
        {title}
      </TextStyled>
    </BouncedTouchable>
  </View>
);

/**
 * `half` sets the basis to 0, so two such tiles grow to equal widths whatever their titles.
 * `whole` lets the title fill what the icon leaves. It is kept off half tiles, since a title with
 * a basis of 0 would shrink beside the icon and never wrap under it.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1 },
  half: { flexBasis: 0 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 72,
    padding: 12,
    gap: 12,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(31, 34, 41, 0.16)',
  },
  // In large type the title stands under the icon.
  narrow: { flexWrap: 'wrap', rowGap: 4 },
  disabled: { opacity: 0.29, borderColor: colors.slightlyBlue, boxShadow: 'none' },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightGray4,
  },
  title: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  whole: { flex: 1 },
});
