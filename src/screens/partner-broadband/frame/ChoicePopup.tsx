/*
 * Draws a titled sheet with an optional line of advice and scrolling rows, each of which can be
 * marked and tapped. The sheet keeps no choice: marks come in through rows, and taps go out
 * through the row's onPress. Its name ties it to the store, which holds the popup that is open
 * now. That state is read at the moment of the tap, since a value taken while drawing could be old
 * by then.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { store } from '@/app/store/store';
import { OptionRow } from '@/components/controls/OptionRow';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { Popup } from '@/components/popups/Popup';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts, HORIZONTAL_PAGE_PADDING } from '@/components/theme';

/** With the handle and the phone's lower edge the sheet stays within 85 % of the screen. */
const MOST_OF_SCREEN = 0.77;

interface ChoicePopupProps {
  name: PopupName;
  title: string;
  advice?: string;
  /**
   * Passed on to each row; the sheet itself does not limit how many rows are marked.
   */
  isMultiple?: boolean;
  /**
   * Rows are keyed by position, so a face should not hold state of its own if the rows can change
   * places.
   */
  rows: { face: ReactNode; isMarked: boolean; onPress: () => void }[];
  testID?: string;
}

/** A sheet with rows to choose from. Its owner says what is marked, and closes it. */
export function ChoicePopup({ name, title, advice, isMultiple, rows, testID }: ChoicePopupProps) {
  // Follows the window, so the limit changes with its height: 800 points give the body at most
  // 616.
  const { height } = useWindowDimensions();
  // A second tap on the sheet that slides away would take the choice back.
  const isOpen = () => store.getState().app.popup?.name === name;
  return (
    <Popup accessibilityLabel={title} name={name} testID={testID}>
      <View style={[styles.body, { maxHeight: height * MOST_OF_SCREEN }]}>
        <TextStyled accessibilityRole="header" style={[styles.inset, styles.title]} title>
          {title}
        </TextStyled>
        {advice ? <TextStyled style={[styles.inset, styles.advice]}>{advice}</TextStyled> : null}
        <SheetScrollView alwaysBounceVertical={false} contentContainerStyle={styles.inset}>
          {rows.map(({ face, isMarked, onPress }, index) => (
            <Fragment key={index}>
              {index > 0 && <SeparatorLine />}
              <OptionRow
                isChosen={isMarked}
                isMultiple={isMultiple}
                onPress={() => isOpen() && onPress()}
                style={styles.row}
                testID={testId(testID, `Row${index}`)}
              >
                {face}
              </OptionRow>
            </Fragment>
          ))}
        </SheetScrollView>
      </View>
    </Popup>
  );
}

/**
 * The body may shrink and only the rows scroll, so the title and the advice stay in view.
 */
const styles = StyleSheet.create({
  body: { flexShrink: 1, gap: 8, paddingBottom: 12 },
  inset: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  title: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold },
  advice: { color: colors.gray },
  row: { paddingVertical: 10 },
});
