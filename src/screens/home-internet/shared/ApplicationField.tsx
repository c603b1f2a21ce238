/*
 * Draws a label with a text for each line under it. Lines are keyed by index, so equal ones don't
 * clash; an empty list leaves just the label.
 */
import { StyleSheet, View } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';

/** One fact of an order under its label. */
export const ApplicationField = ({ label, lines }: { label: string; lines: string[] }) => (
  <View style={styles.block}>
    <TextStyled style={styles.label}>{label}</TextStyled>
    {lines.map((line, index) => (
      <TextStyled key={index}>{line}</TextStyled>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 4 },
  label: { fontSize: 12, color: colors.gray },
});
