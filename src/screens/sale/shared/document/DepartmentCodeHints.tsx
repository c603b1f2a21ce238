/*
 * Shows one card for each title and, below the row, a way to turn them all down. A tap on a card
 * hands its title to the parent and then reports an event; the refusal does the same through its
 * own callback. Nothing is remembered here, so the parent decides which titles come in and when
 * the hints go away. With an empty list the question and the refusal still stand, with no card
 * between them.
 */
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { trackDocumentEvent } from './documentEvents';

interface DepartmentCodeHintsProps {
  titles: string[];
  /**
   * Gets the text of the card, not its place in the list, so two equal titles can't be told apart
   * by the parent.
   */
  onSelect: (title: string) => void;
  onRefuse: () => void;
  /**
   * Changes only the label that goes with the events, not what is shown.
   */
  isMnp?: boolean;
  testID?: string;
}

/** Of several cards the next one is seen at the edge. */
const ROOM_FOR_NEXT = 70;

/** The departments that may have issued a passport: a tap spares the seller a long name. */
export function DepartmentCodeHints(props: DepartmentCodeHintsProps) {
  const { titles, onSelect, onRefuse, isMnp, testID } = props;
  const label = isMnp ? 'mnp' : 'sell';
  const areSeveral = titles.length > 1;
  // With a padding of 16, say, a window 360 wide gives a lone card 328 and each of several 258.
  // The second card then begins at 16 + 258 + 8 = 282, so 78 of it can be seen.
  const pageWidth = useWindowDimensions().width - 2 * HORIZONTAL_PAGE_PADDING;
  return (
    <View testID={testID}>
      <TextStyled style={styles.question}>Это подразделение выдало документ?</TextStyled>
      <ScrollView
        contentContainerStyle={styles.cards}
        horizontal
        keyboardShouldPersistTaps="always"
        scrollEnabled={areSeveral}
        showsHorizontalScrollIndicator={false}
        style={styles.row}
      >
        {titles.map((title, index) => (
          <DepartmentCodeHintItem
            hintText={title}
            key={indexKey(index)}
            onPress={() => {
              // The parent comes first: if its callback throws, no event is reported.
              onSelect(title);
              trackDocumentEvent('client_docs_select_issuedfrom', label);
            }}
            testID={testId(testID, `DepartmentCodeHintItem${index}`)}
            width={areSeveral ? pageWidth - ROOM_FOR_NEXT : pageWidth}
          />
        ))}
      </ScrollView>
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          onRefuse();
          trackDocumentEvent('client_docs_issuedfrom_hide_help', label);
        }}
        style={({ pressed }) => [styles.refusal, pressed && styles.pressed]}
        testID={testId(testID, 'Refusal')}
      >
        <TextStyled style={styles.underlined}>Нет, ввести вручную</TextStyled>
      </Pressable>
    </View>
  );
}

interface DepartmentCodeHintItemProps {
  hintText: string;
  width: number;
  onPress: () => void;
  testID: string;
}

/**
 * The rest of the props, `onPress` and `testID`, go to the `Pressable` as they are. The role and
 * the style stand after the spread, so they would win over props of the same name.
 */
const DepartmentCodeHintItem = ({ hintText, width, ...pressable }: DepartmentCodeHintItemProps) => (
  <Pressable
    {...pressable}
    accessibilityRole="button"
    style={({ pressed }) => [styles.card, { width }, pressed && styles.pressed]}
  >
    <TextStyled>{hintText}</TextStyled>
    <TextStyled style={style.textTitle}>Выбрать</TextStyled>
  </Pressable>
);

/**
 * The negative margin of `row` and the padding of `cards` belong together: the first widens the
 * scrolling area, the second puts the first card back in line with the page. Change both or
 * neither.
 */
const styles = StyleSheet.create({
  question: { color: colors.gray },
  // The cards run under the page's edges.
  row: { marginHorizontal: -HORIZONTAL_PAGE_PADDING, marginTop: 12 },
  cards: { gap: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  card: {
    gap: 12,
    justifyContent: 'space-between',
    padding: 16,
    borderRadius: 10,
    backgroundColor: colors.lightGray3,
  },
  refusal: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
});
