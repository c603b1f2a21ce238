/*
 * Lays out one sum of the order: a row with its title and its amount, and a hint below when there
 * is one. The amount goes to `getSimRubleText` as it comes, so an undefined one is left to that
 * function to word.
 */
import { StyleSheet, View } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { getSimRubleText } from '../catalogue/tariffTexts';
import { saleLook } from './saleLook';

interface AmountLineProps {
  title?: string;
  /** Roubles. */
  amount?: number;
  /**
   * An empty string counts as no hint, and then no text is rendered.
   */
  hint?: string;
  /**
   * Changes the title alone: the amount has the title style either way.
   */
  isBold?: boolean;
}

/** What is paid for at the left, how much at the right. */
export const AmountLine = ({ title, amount, hint, isBold = false }: AmountLineProps) => (
  <View>
    <View style={styles.line}>
      <TextStyled style={[style.container, isBold && style.textTitle]}>{title}</TextStyled>
      <TextStyled style={style.textTitle}>{getSimRubleText(amount)}</TextStyled>
    </View>
    {hint ? <TextStyled style={saleLook.hint}>{hint}</TextStyled> : null}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
});
