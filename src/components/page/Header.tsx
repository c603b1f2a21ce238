/*
 * Draws the bar of a screen and settles where the message banner goes, which depends on `title`
 * alone. Colours, back icon and status bar style come together from one of two looks, and the
 * status bar is set when the screen gains focus. The buttons lie in slots placed absolutely over
 * the bar, so the title stays centred whichever of them are there.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { FlashMessage } from './FlashMessage';
import { HeaderButton } from './HeaderButton';

export interface HeaderProps {
  /** Without a title the header carries no message banner; an empty one puts that at the very top. */
  title?: string;
  /** A white bar in place of the black one. */
  invertedColor?: boolean;
  /**
   * Takes the place of the back button, and `onBackButtonPressAction` then has no effect. Null
   * counts as not given and brings the back button.
   */
  left?: ReactNode;
  right?: ReactNode;
  /**
   * Removes both slots, with a given `left` and `right` too; `hideBackButton` removes the left one
   * only.
   */
  hideButtons?: boolean;
  hideBackButton?: boolean;
  onBackButtonPressAction?: () => void;
  headerRowStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The bar at the top of a screen, with the message banner. */
export function Header({
  title,
  invertedColor = false,
  left,
  right,
  hideButtons = false,
  hideBackButton = false,
  onBackButtonPressAction,
  headerRowStyle,
  testID,
}: HeaderProps) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // The focus effect below is built from this look, so a change of `invertedColor` on the open
  // screen reaches the status bar as well.
  const look = invertedColor ? white : black;

  // Each screen has its own look; the last one to be opened must not keep the say.
  useFocusEffect(() => StatusBar.setBarStyle(look.statusBar));

  // An undefined title gives no banner, an empty one puts it inside the area at the top, and any
  // other puts it after the area. There the area's `zIndex` of 3 beats the banner's 2, so the band
  // comes out from behind the bar.
  return (
    <>
      <View style={[styles.area, { backgroundColor: look.background, paddingTop: top }]}>
        {title === '' && <FlashMessage moveToTop testID={testId(testID, 'FlashMessage')} />}
        <View style={[styles.bar, headerRowStyle]} testID={testID}>
          {title ? (
            <TextStyled
              accessibilityRole="header"
              numberOfLines={1}
              style={[styles.title, { color: look.title }]}
              testID={testId(testID, 'TextStyled')}
              title
            >
              {title}
            </TextStyled>
          ) : null}
          {!hideButtons && !hideBackButton && (
            <View style={[styles.slot, styles.left]}>
              {left ?? (
                <HeaderButton
                  accessibilityLabel="Назад"
                  icon={look.backIcon}
                  onPress={onBackButtonPressAction ?? navigation.goBack}
                  reach={20}
                  testID={testId(testID, 'BackButton')}
                />
              )}
            </View>
          )}
          {!hideButtons && <View style={[styles.slot, styles.right]}>{right}</View>}
        </View>
      </View>
      {title ? <FlashMessage testID={testId(testID, 'FlashMessage')} /> : null}
    </>
  );
}

/**
 * `as const` keeps `statusBar` a literal type, which `setBarStyle` demands; a plain string would
 * not compile.
 */
const white = {
  background: colors.white,
  title: colors.black,
  statusBar: 'dark-content',
  backIcon: icons.BackIconBlackIcon,
} as const;

const black = {
  background: colors.black,
  title: colors.white,
  statusBar: 'light-content',
  backIcon: icons.BackIconWhiteIcon,
} as const;

/**
 * The title's margin of 52 is the slot's inset of 12 plus 40 for a button. The height of 56 leaves
 * out the status bar: with a top inset of 44 the whole area is 100 high.
 */
const styles = StyleSheet.create({
  area: { zIndex: 3 },
  bar: { height: 56, justifyContent: 'center' },
  // Leaves room for the buttons.
  title: { marginHorizontal: 52, fontSize: 15, textAlign: 'center' },
  slot: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { left: 12 },
  right: { right: 12 },
});
