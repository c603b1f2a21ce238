/*
 * Shows the outcome of an address check as a coloured box of text. prepareSimCheckResult turns the
 * check's state into a type and a text; the type decides the colour, and the text is shown as it
 * comes.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { PelorinCheckResultType, type PelorinCheckState } from '../model/addressCheck';
import { prepareSimCheckResult } from '../model/saleCheck';

interface PelorinCheckResultProps {
  checkState: PelorinCheckState;
  testID?: string;
}

/** Whether home internet can be had at a SIM client's registration address. */
export function PelorinCheckResult({ checkState, testID }: PelorinCheckResultProps) {
  const { type, text } = prepareSimCheckResult(checkState);
  // Every other type keeps the red background of the base style.
  const isAvailable = type === PelorinCheckResultType.Available;
  // The polite live region lets a screen reader announce a changed text without cutting off what
  // it is saying.
  return (
    <View aria-live="polite" style={[styles.box, isAvailable && styles.available]} testID={testID}>
      <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
        {text}
      </TextStyled>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, borderRadius: 12, backgroundColor: colors.lightRed },
  available: { backgroundColor: colors.lightBlueBG },
  text: { textAlign: 'center' },
});
