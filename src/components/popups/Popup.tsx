import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { closePopup } from '@/app/navigation/usePopupBeforeBack';
import { hidePopupAction, hideSecondaryPopupAction, type PopupPayload } from '@/app/store/appSlice';
import {
  type AppDispatch,
  type RootState,
  useAppDispatch,
  useAppSelector,
} from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { PopupBody, type PopupBodyProps } from './PopupBody';
import { PopupSheet, SLIDE_TIME } from './PopupSheet';

interface PopupProps extends PopupBodyProps {
  name: PopupName;
  title?: string;
  /** Names a sheet that has neither title nor main text. */
  accessibilityLabel?: string;
  /** Takes the place of the title's own look. */
  titleStyle?: StyleProp<TextStyle>;
  /** A body of the caller's own, in place of the standard ones. */
  children?: ReactNode;
  /** The user closed the sheet by its backdrop, by a swipe or with the Escape key. */
  onCancel?: () => void;
  popupContainerStyle?: StyleProp<ViewStyle>;
}

/** Empties the layer that holds this very payload; what was opened meanwhile stays. */
const hidePopup = (payload: PopupPayload) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { popup, secondaryPopup } = getState().app;
  if (secondaryPopup === payload) dispatch(hideSecondaryPopupAction());
  if (popup === payload) dispatch(hidePopupAction());
};

/**
 * A bottom sheet. Screens mount it under its name after their content; it shows itself while the
 * store carries that name, and its body lives as long as it is seen.
 */
export function Popup({
  name,
  title,
  accessibilityLabel,
  titleStyle,
  children,
  oneButtonMode,
  twoButtonsMode,
  threeButtonsMode,
  onCancel,
  popupContainerStyle,
  testID,
}: PopupProps) {
  const dispatch = useAppDispatch();
  const main = useAppSelector(({ app }) => app.popup);
  const secondary = useAppSelector(({ app }) => app.secondaryPopup);
  const payload = [secondary, main].find((layer) => layer?.name === name);

  const [closedByUser, setClosedByUser] = useState<PopupPayload>();
  const isOpen = payload !== undefined && payload !== closedByUser;
  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);

  // Whatever opens or closes, typing has ended; a sheet that is merely mounted leaves it alone.
  useEffect(() => {
    if (!main && !secondary) return;
    Keyboard.dismiss();
    return () => Keyboard.dismiss();
  }, [main, secondary]);

  // A sheet that came after its screen is asked before it: the key must not also lead back then.
  useEffect(() => appLifecycle.onBackKey(closePopup), []);

  const close = () => {
    if (!isOpen) return;
    setClosedByUser(payload);
    // Not cleared when the screen goes: the layer has to be free for the next popup.
    setTimeout(() => dispatch(hidePopup(payload)), SLIDE_TIME);
    onCancel?.();
  };

  if (!isDrawn) return null;

  const onlyText = oneButtonMode?.mainText || main?.popupText;
  const mainText = (twoButtonsMode ?? threeButtonsMode)?.mainText || (oneButtonMode && onlyText);
  return (
    <PopupSheet
      accessibilityLabel={accessibilityLabel || title || mainText}
      containerStyle={popupContainerStyle}
      isOpen={isOpen}
      isSwipedByTopEdgeOnly={Boolean(main?.closeBySwipeInHeader || secondary?.closeBySwipeInHeader)}
      onClose={close}
      onGone={() => setDrawn(false)}
      testID={testID}
    >
      {title ? (
        <TextStyled
          accessibilityRole="header"
          style={titleStyle ?? styles.title}
          testID={testId(testID, 'Title')}
          title
        >
          {title}
        </TextStyled>
      ) : null}
      {children ?? (
        <PopupBody
          oneButtonMode={oneButtonMode && { ...oneButtonMode, mainText: onlyText }}
          testID={testID}
          threeButtonsMode={threeButtonsMode}
          twoButtonsMode={twoButtonsMode}
        />
      )}
    </PopupSheet>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 16, fontSize: 15, textAlign: 'center' },
});
