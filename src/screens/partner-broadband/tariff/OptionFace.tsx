/*
 * Draws a tariff option as a row, with its name and speed on the left and its fee on the right.
 * Texts that are empty are left out.
 */
import { StyleSheet, View } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts } from '@/components/theme';
import type { VsmTariffOption } from '../model/answers';
import { speedOf } from './tariffs';

/** An option as it reads on the step and in the popup. */
export function OptionFace({ option }: { option: VsmTariffOption }) {
  // Empty for a speed that starts with the number 0, so a text like '0 Мбит/с' is not printed,
  // while '100 Мбит/с' is.
  const speed = speedOf(option);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {option.name ? <TextStyled>{option.name}</TextStyled> : null}
        {speed ? <TextStyled style={styles.speed}>{speed}</TextStyled> : null}
      </View>
      {option.fee ? <TextStyled style={styles.fee}>{option.fee}</TextStyled> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  speed: { fontSize: 13, color: colors.gray },
  fee: { maxWidth: '45%', fontFamily: fonts.KumraTextSansWebSHORTbold, textAlign: 'right' },
});
