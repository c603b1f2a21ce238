import { useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  type AppDispatch,
  type RootState,
  useAppDispatch,
  useAppSelector,
} from '@/app/store/store';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { SlidingBand } from './SlidingBand';

const SHOW_TIME = 4000;
/** Whoever leaves a screen sooner has not read what came up on it. */
const READING_TIME = 1000;
/** A server may send a page of text, which is none to be read in passing. */
const LONGEST_TEXT = 4;

/** A phone is told what to say: Android hears no live region that lies beside a popup or the loader. */
const isInBrowser = Platform.OS === 'web';

const hideIfStill = (message?: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().app.errorMessage === message) dispatch(hideErrorMessageAction());
};

interface FlashMessageProps {
  /** At the very top of the screen, where no header clears the status bar. */
  moveToTop?: boolean;
  testID?: string;
}

/** The band that shows the app's one current message; each header carries one. */
export function FlashMessage({ moveToTop = false, testID }: FlashMessageProps) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const message = useAppSelector(({ app }) =>
    app.errorMessage?.trim() ? app.errorMessage : undefined,
  );
  const color = useAppSelector(({ app }) => app.errorMessageColor);
  const hasPopup = useAppSelector(({ app }) => Boolean(app.popup || app.secondaryPopup));
  const shown = useRef<{ message: string; since: number }>(undefined);

  // The last text stays until the band is out of sight.
  const [text, setText] = useState(message);
  if (message && message !== text) setText(message);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a message in another colour is a new one
  useEffect(() => {
    if (!message) {
      shown.current = undefined;
      return;
    }
    shown.current = { message, since: Date.now() };
    if (!isInBrowser) AccessibilityInfo.announceForAccessibility(message);
    const hiding = setTimeout(() => dispatch(hideErrorMessageAction()), SHOW_TIME);
    return () => clearTimeout(hiding);
  }, [message, color, dispatch]);

  useEffect(
    () => () => {
      // What was raised together with the change of screen is for the next one.
      if (shown.current && Date.now() - shown.current.since > READING_TIME) {
        dispatch(hideIfStill(shown.current.message));
      }
    },
    [dispatch],
  );

  return (
    <View
      aria-live={isInBrowser ? 'assertive' : 'off'}
      role="alert"
      style={[styles.place, moveToTop && styles.topPlace, hasPopup && styles.overPopup]}
      testID={testID}
    >
      {text ? (
        <SlidingBand
          isLeaving={!message}
          onGone={() => setText(undefined)}
          style={[
            styles.band,
            { backgroundColor: color ?? colors.red, paddingTop: moveToTop ? top + 10 : 10 },
          ]}
          testID={testId(testID, 'Band')}
        >
          <TextStyled
            numberOfLines={LONGEST_TEXT}
            // White on the blue of confirmations is too faint for the regular face.
            style={[styles.text, color && color !== colors.red && styles.strongText]}
            testID={testId(testID, 'TextStyled')}
          >
            {text}
          </TextStyled>
          {/* Over the header, a touch on the message must not press what cannot be seen. */}
          {moveToTop && (
            <Pressable
              accessible={false}
              onPress={() => dispatch(hideErrorMessageAction())}
              style={StyleSheet.absoluteFill}
              tabIndex={-1}
            />
          )}
        </SlidingBand>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without height, so that the band lies over what follows, and touches go through it.
  place: { height: 0, zIndex: 2, pointerEvents: 'none' },
  topPlace: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  // Otherwise below the header, behind which the band slides away.
  overPopup: { zIndex: 11 },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    padding: 10,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  text: { fontSize: 18, color: colors.white, textAlign: 'center' },
  strongText: { fontFamily: fonts.KumraTextSansWebSHORTbold },
});
