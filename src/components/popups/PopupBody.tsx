/*
 * Draws a sheet's text and buttons from plain data. Popup hands its mode props on to PopupBody
 * when it has no children of its own, and each mode present renders its own block in one centred
 * column. A press goes straight to the handler in that mode's button object; afterClosing makes
 * handlers that empty the store's main popup before their own step. No state is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { Button } from '../buttons/Button';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

export interface PopupButton {
  text: string;
  onPress: () => void;
}

export interface PopupBodyProps {
  /**
   * Popup fills an empty mainText with the popupText of the store's main popup, so from there it
   * arrives empty only when neither has words.
   */
  oneButtonMode?: { mainText?: string; button: PopupButton };
  twoButtonsMode?: { mainText?: string; primaryButton: PopupButton; secondaryButton: PopupButton };
  /**
   * Drawn from top to bottom as primaryButton, primarySecondButton and secondaryButton; the first
   * two share one outlined look.
   */
  threeButtonsMode?: {
    mainText?: string;
    primaryButton: PopupButton;
    primarySecondButton: PopupButton;
    secondaryButton: PopupButton;
  };
  testID?: string;
}

/** The bodies that most popups share. None of the buttons closes the sheet by itself. */
export function PopupBody({
  oneButtonMode,
  twoButtonsMode,
  threeButtonsMode,
  testID,
}: PopupBodyProps) {
  // The blocks are independent checks, not a choice: with two modes given, both are drawn, the
  // two-button block first and the one-button block last.
  return (
    <View style={styles.body}>
      {twoButtonsMode && (
        <>
          <MainText testID={testID}>{twoButtonsMode.mainText}</MainText>
          <ButtonOneTap
            buttonStyle={styles.primary}
            onPress={twoButtonsMode.primaryButton.onPress}
            testID={testId(testID, 'PrimaryButton')}
            title={twoButtonsMode.primaryButton.text}
          />
          <ButtonOneTap
            buttonStyle={styles.textOnly}
            onPress={twoButtonsMode.secondaryButton.onPress}
            testID={testId(testID, 'SecondaryButton')}
            title={twoButtonsMode.secondaryButton.text}
            type="secondary"
          />
        </>
      )}
      {threeButtonsMode && (
        <>
          <MainText testID={testID}>{threeButtonsMode.mainText}</MainText>
          <Button
            buttonStyle={styles.outlined}
            onPress={threeButtonsMode.primaryButton.onPress}
            testID={testId(testID, 'PrimaryButton')}
            textStyle={styles.outlinedText}
            title={threeButtonsMode.primaryButton.text}
            type="blackStroke"
          />
          <Button
            buttonStyle={styles.outlined}
            onPress={threeButtonsMode.primarySecondButton.onPress}
            testID={testId(testID, 'PrimarySecondButton')}
            textStyle={styles.outlinedText}
            title={threeButtonsMode.primarySecondButton.text}
            type="blackStroke"
          />
          <Button
            buttonStyle={styles.textOnly}
            onPress={threeButtonsMode.secondaryButton.onPress}
            testID={testId(testID, 'SecondaryButton')}
            title={threeButtonsMode.secondaryButton.text}
            type="secondary"
          />
        </>
      )}
      {oneButtonMode && (
        <>
          {oneButtonMode.mainText ? (
            <MainText testID={testID}>{oneButtonMode.mainText}</MainText>
          ) : null}
          <Button
            buttonStyle={[styles.textOnly, styles.only]}
            onPress={oneButtonMode.button.onPress}
            testID={testId(testID, 'Button')}
            title={oneButtonMode.button.text}
            type="secondary"
          />
        </>
      )}
    </View>
  );
}

/**
 * The blocks for two and three buttons draw this even without a text, so its top margin of 10
 * stays; the one-button block leaves it out when the text is empty.
 */
function MainText({ testID, children }: { testID?: string; children?: string }) {
  return (
    <TextStyled style={styles.mainText} testID={testId(testID, 'TextStyled')}>
      {children}
    </TextStyled>
  );
}

/**
 * Margins add up and do not collapse: between two outlined buttons these styles put 0 + 22 = 22.
 * The lone button takes textOnly and then only, which adds 22 below it.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', marginHorizontal: 16 },
  mainText: { marginTop: 10, color: colors.gray, textAlign: 'center' },
  primary: { marginTop: 22, marginBottom: 17 },
  outlined: { marginTop: 22, marginBottom: 0 },
  outlinedText: { fontSize: 14 },
  // Without a face it can be as wide as the sheet: easy to hit, and long titles fit.
  textOnly: { alignSelf: 'stretch', paddingHorizontal: 0 },
  only: { marginBottom: 22 },
});
