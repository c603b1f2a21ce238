/*
 * Shows a popup with a fixed list of conditions for the number and one button that closes it. The
 * lines are drawn from an array, each beside a bullet that is hidden from screen readers, so that
 * only the text is read out.
 */
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';

/**
 * Each line is also its React key, so no two may be equal. The punctuation is part of the text:
 * whoever adds a line at the end has to move the full stop.
 */
const TRANSFERRED_NUMBER_RUQIEREMENTS = [
  'не заблокирован;',
  'с положительным балансом (нет задолженности);',
  'оформлен на клиента;',
  'переносится в пределах домашнего региона;',
  'не переносили за последние 60 дней.',
];

/** What a number has to be so that it can be transferred. */
export const MNPInfoPopup = ({ testID }: { testID?: string }) => (
  <Popup
    name={POPUP_NAMES.MNP_NUMBER_INFO}
    testID={testID}
    title="Нужно уточнить у клиента, что номер:"
  >
    <View style={styles.list}>
      {TRANSFERRED_NUMBER_RUQIEREMENTS.map((line) => (
        <View key={line} style={styles.row}>
          <TextStyled aria-hidden style={styles.bullet}>
            ⬤
          </TextStyled>
          <TextStyled style={styles.line}>{line}</TextStyled>
        </View>
      ))}
    </View>
    <ButtonOneTap
      onPress={afterClosing()}
      testID={testId(testID, 'ButtonOneTap')}
      title="Понятно"
      type="secondary"
    />
  </Popup>
);

/**
 * The small bullet has the line height of the text, which keeps it level with the first line when
 * a condition wraps.
 */
const styles = StyleSheet.create({
  list: { gap: 10, marginHorizontal: 24, marginTop: 18, marginBottom: 10 },
  row: { flexDirection: 'row', gap: 10 },
  bullet: { fontSize: 6, lineHeight: 20 },
  line: { flex: 1, lineHeight: 20 },
});
