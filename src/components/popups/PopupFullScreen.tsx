/*
 * Covers the screen with a white card on black while the store's main popup carries the given name
 * and the full-screen type. PopupFullScreen decides whether the card exists; Card merges the two
 * mode props and draws either the caller's children or StandardBody. Opening and closing therefore
 * mean mounting and unmounting, without a slide, and PopupLayer's focus handling starts and ends
 * with them. Presses go to the caller's handlers, and the card stays until the store's popup
 * changes.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  StatusBar,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { useAppSelector } from '@/app/store/store';
import { Button } from '../buttons/Button';
import { DoubleTapGuard } from '../buttons/DoubleTapGuard';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import type { PopupButton } from './PopupBody';
import { PopupLayer } from './PopupLayer';

interface OneButtonMode {
  headerText?: string;
  mainText?: string;
  secondaryText?: string;
  primaryButton: PopupButton;
}

interface PopupFullScreenProps {
  name: PopupName;
  /** Names a body of the caller's own. */
  accessibilityLabel?: string;
  image?: ImageSourcePropType;
  /** A body of the caller's own, in place of picture, texts and buttons. */
  children?: ReactNode;
  fullScreenOneButtonsMode?: OneButtonMode;
  /**
   * containerStyle is laid over the card's own style and wins where both set the same value.
   */
  fullScreenTwoButtonsMode?: OneButtonMode & {
    secondaryButton: PopupButton;
    containerStyle?: StyleProp<ViewStyle>;
  };
  testID?: string;
}

/** A card over the whole screen that announces an outcome; only its buttons lead on. */
export function PopupFullScreen({ name, ...body }: PopupFullScreenProps) {
  // Looks at the main popup alone, not at secondaryPopup. Name and type both have to match: a
  // payload of this name with another type leaves the card closed. The answer is a plain boolean,
  // so a new payload that still matches changes nothing here.
  const isOpen = useAppSelector(
    ({ app }) => app.popup?.name === name && app.popup.type === POPUP_TYPES.FULLSCREEN,
  );
  return isOpen ? <Card {...body} /> : null;
}

function Card({
  accessibilityLabel,
  image,
  children,
  fullScreenOneButtonsMode,
  fullScreenTwoButtonsMode,
  testID,
}: Omit<PopupFullScreenProps, 'name'>) {
  const insets = useSafeAreaInsets();
  // Later keys win: a one-button mode with header 'A' and text 'B', joined by a two-button mode
  // with text 'C' and no header key, gives 'A' and 'C'. A missing mode adds nothing.
  const mode = { ...fullScreenOneButtonsMode, ...fullScreenTwoButtonsMode };
  // As padding on the layer, the insets keep the card clear of the system's areas while the black
  // background still reaches the screen's edges.
  const edges = { paddingTop: insets.top, paddingBottom: insets.bottom };
  // No onEscape is passed, so neither the Escape key nor a screen reader's gesture closes the
  // card.
  return (
    <PopupLayer
      accessibilityLabel={accessibilityLabel || mode.headerText || mode.mainText}
      style={[StyleSheet.absoluteFill, styles.container, edges]}
      testID={testID}
    >
      <StatusBar barStyle="light-content" />
      <View style={[styles.card, fullScreenTwoButtonsMode?.containerStyle]}>
        {children ?? <StandardBody image={image} testID={testID} {...mode} />}
      </View>
      <DoubleTapGuard />
    </PopupLayer>
  );
}

/**
 * Optional throughout, because Card's merged mode is an empty object when neither mode is given;
 * then no button is drawn.
 */
interface StandardBodyProps extends Partial<OneButtonMode> {
  image?: ImageSourcePropType;
  secondaryButton?: PopupButton;
  testID?: string;
}

function StandardBody({
  image,
  headerText,
  mainText,
  secondaryText,
  primaryButton,
  secondaryButton,
  testID,
}: StandardBodyProps) {
  // Follows the window when it turns or is resized: 400 wide and 800 high gives a gap of 80 and
  // side paddings of 32 for the primary and 40 for the secondary button.
  const { height, width } = useWindowDimensions();
  return (
    <>
      <View style={styles.upperPart}>
        {image && (
          <Image
            resizeMode="contain"
            source={image}
            style={styles.image}
            testID={testId(testID, 'Image')}
          />
        )}
        <ScrollView
          alwaysBounceVertical={false}
          contentContainerStyle={styles.message}
          style={styles.messagePlace}
        >
          {headerText ? (
            <TextStyled
              accessibilityRole="header"
              style={styles.header}
              testID={testId(testID, 'HeaderText')}
            >
              {headerText}
            </TextStyled>
          ) : null}
          {mainText ? (
            <TextStyled style={styles.mainText} testID={testId(testID, 'MainText')}>
              {mainText}
            </TextStyled>
          ) : null}
          {secondaryText ? (
            <TextStyled style={styles.secondaryText} testID={testId(testID, 'SecondaryText')}>
              {secondaryText}
            </TextStyled>
          ) : null}
        </ScrollView>
      </View>
      <View style={[styles.gap, { height: height / 10 }]} />
      <View style={styles.lowerPart}>
        {primaryButton && (
          <Button
            buttonStyle={[styles.primaryButton, { paddingHorizontal: width * 0.08 }]}
            onPress={primaryButton.onPress}
            testID={testId(testID, 'PrimaryButton')}
            title={primaryButton.text}
          />
        )}
        {secondaryButton && (
          <Button
            buttonStyle={[styles.secondaryButton, { paddingHorizontal: width * 0.1 }]}
            onPress={secondaryButton.onPress}
            testID={testId(testID, 'SecondaryButton')}
            title={secondaryButton.text}
            type="secondary"
          />
        )}
      </View>
    </>
  );
}

/**
 * Spare height is shared 2 to 1 by upperPart and lowerPart: 300 units become 200 and 100. When
 * height is short, the gap yields far ahead of upperPart, down to its minimum of 16, and inside
 * upperPart the image yields ahead of the text.
 */
const styles = StyleSheet.create({
  // Over the screen's sheets too.
  container: { zIndex: 9999999, backgroundColor: colors.pitchBlack },
  card: {
    flex: 1,
    margin: 16,
    paddingBottom: 20,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  // Two thirds and one third, as long as neither needs more.
  upperPart: {
    flexGrow: 2,
    flexShrink: 1,
    flexBasis: 'auto',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  // On a small screen, or in large type, the text needs the room more; last of all it scrolls.
  image: { flexShrink: 1000 },
  gap: { flexShrink: 1000, minHeight: 16 },
  messagePlace: { flexGrow: 0, alignSelf: 'stretch' },
  message: { marginHorizontal: 16 },
  header: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 18,
    marginTop: 24,
    textAlign: 'center',
  },
  mainText: { marginTop: 24, textAlign: 'center' },
  secondaryText: { marginTop: 8, color: colors.gray, textAlign: 'center' },
  lowerPart: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
  primaryButton: { paddingVertical: 13, marginBottom: 20 },
  secondaryButton: { paddingTop: 7, paddingBottom: 11, marginBottom: 0 },
});
