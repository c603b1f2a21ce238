/*
 * Stacks a page from top to bottom: header, optional progress bar, optional title, the children,
 * the closing popup and a double-tap guard, all inside `AboveKeyboard`. `ScreenWrapper` settles
 * what stands at the header's two sides and hands on to `Header` the props it doesn't take out
 * itself. The close button runs the caller's action or else dispatches the popup's name to the
 * store, while the popup itself is only mounted here. `GuardOfVisit` counts focus events so that
 * the guard starts anew on each return.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import type { PopupName } from '@/app/config/popupNames';
import { usePopupBeforeBack } from '@/app/navigation/usePopupBeforeBack';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { DoubleTapGuard } from '../buttons/DoubleTapGuard';
import { icons } from '../pictures/icons';
import { ProgressBar } from '../progress/ProgressBar';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';
import { AboveKeyboard } from './AboveKeyboard';
import { Header, type HeaderProps } from './Header';
import { HeaderButton } from './HeaderButton';

export interface ScreenWrapperProps
  extends Pick<
    HeaderProps,
    | 'headerRowStyle'
    | 'hideBackButton'
    | 'hideButtons'
    | 'invertedColor'
    | 'left'
    | 'right'
    | 'testID'
  > {
  headerTitle?: string;
  isShowRightButton?: boolean;
  /**
   * Comes before the closing popup: with both given, a press on the close button runs only this.
   */
  rightButtonAction?: () => void;
  /** The popup that the close button opens by its name, mounted after the content. */
  closingPopup?: ReactNode;
  /**
   * Works only along with `closingPopup`; the close button opens nothing unless both are given.
   */
  closingPopupName?: PopupName;
  /** A back button of the frame's own: also on a first screen, and with an action of its own. */
  backButton?: boolean;
  backButtonAction?: () => void;
  progressBar?: { currentStep: number; totalSteps: number };
  mainTitle?: string;
  centeredMainTitle?: boolean;
  mainTitleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Leaves the keyboard open when the page is tapped beside its fields. */
  disableTouchable?: boolean;
  /**
   * Counts on iOS only; elsewhere the offset is 0 whatever is passed.
   */
  iOSKeyboardVerticalOffset?: number;
  children?: ReactNode;
}

/** The frame of nearly every screen. */
export function ScreenWrapper({
  headerTitle,
  invertedColor = true,
  isShowRightButton = true,
  rightButtonAction,
  closingPopup,
  closingPopupName,
  right,
  left,
  backButton = false,
  backButtonAction,
  progressBar,
  mainTitle,
  centeredMainTitle = true,
  mainTitleStyle,
  containerStyle,
  disableTouchable = false,
  iOSKeyboardVerticalOffset = 0,
  children,
  testID,
  ...headerProps
}: ScreenWrapperProps) {
  usePopupBeforeBack();
  const navigation = useNavigation();
  // Becomes the page's bottom padding. Under a `TabContent` whose bar is shown it is 0.
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();

  const close = () => {
    if (rightButtonAction) rightButtonAction();
    else if (closingPopup && closingPopupName)
      dispatch(showPopupAction({ name: closingPopupName }));
  };
  // `false` when hidden, and `right ?? closeButton` hands that `false` on, as `??` replaces only
  // null and undefined.
  const closeButton = isShowRightButton && (
    <HeaderButton
      accessibilityLabel="Закрыть"
      icon={invertedColor ? icons.CloseBlackIcon : icons.CloseWhiteIcon}
      onPress={close}
      reach={10}
      testID={testId(testID, 'CloseButton')}
    />
  );
  const ownBackButton = backButton && (
    <HeaderButton
      accessibilityLabel="Назад"
      icon={invertedColor ? icons.BackIconBlackIcon : icons.BackIconWhiteIcon}
      onPress={backButtonAction ?? navigation.goBack}
      reach={10}
      testID={testId(testID, 'BackButton')}
    />
  );

  // For the left side `left` wins, then the own back button, then `emptyUnless`: without the first
  // two, `Header` gets an empty `View` on a first screen and undefined where there is a way back.
  // `containerStyle` stands last, so it can override the bottom padding. The ternary on
  // `mainTitle` matters for an empty string, which `&&` would leave as a bare child of the `View`.
  return (
    <AboveKeyboard offset={Platform.OS === 'ios' ? iOSKeyboardVerticalOffset : 0}>
      <View
        {...(!disableTouchable && hidesKeyboard)}
        style={[styles.whole, styles.page, { paddingBottom: bottom }, containerStyle]}
        testID={testID}
      >
        <Header
          {...headerProps}
          invertedColor={invertedColor}
          left={left ?? (ownBackButton || emptyUnless(navigation.canGoBack()))}
          right={right ?? closeButton}
          testID={testId(testID, 'Header')}
          title={headerTitle}
        />
        {progressBar && (
          <ProgressBar
            step={progressBar.currentStep}
            testID={testId(testID, 'ProgressBar')}
            totalSteps={progressBar.totalSteps}
          />
        )}
        {mainTitle ? (
          <TextStyled
            accessibilityRole="header"
            style={[styles.mainTitle, centeredMainTitle && styles.centered, mainTitleStyle]}
            testID={testId(testID, 'MainTitle')}
            title
          >
            {mainTitle}
          </TextStyled>
        ) : null}
        {children}
        {closingPopup}
        <GuardOfVisit />
      </View>
    </AboveKeyboard>
  );
}

/** Who comes back is guarded too: the button that led here may lie over another one of this page. */
function GuardOfVisit() {
  const [visit, setVisit] = useState(0);
  // The callback must keep its identity: `useFocusEffect` runs again when it changes, and as each
  // run sets state, a new function per render would loop without end. A return raises the number,
  // say from 1 to 2, and the new key makes React mount a fresh `DoubleTapGuard`.
  useFocusEffect(useCallback(() => setVisit((last) => last + 1), []));
  return <DoubleTapGuard key={visit} />;
}

/** A touch that nothing on the page wants. Claiming it would stop every scroller beneath on phones. */
const hidesKeyboard = {
  // Asked from the deepest view outwards, so a child that claims the touch keeps this from
  // running.
  onStartShouldSetResponder() {
    Keyboard.dismiss();
    return false;
  },
};

/** The header draws its own back button where it is given nothing. */
const emptyUnless = (canGoBack: boolean) => (canGoBack ? undefined : <View />);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  page: { backgroundColor: colors.white },
  mainTitle: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    marginBottom: 10,
  },
  centered: { textAlign: 'center' },
});
