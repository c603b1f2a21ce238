import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

/** One thing about a card: a small label over its value. */
export const Fact = ({ label, value = '' }: { label: string; value?: string }) => (
  <View accessible style={styles.fact}>
    <TextStyled style={styles.label}>{label}</TextStyled>
    <TextStyled>{value}</TextStyled>
  </View>
);

const styles = StyleSheet.create({
  fact: { gap: 4 },
  label: { fontSize: 13, color: colors.gray },
});
