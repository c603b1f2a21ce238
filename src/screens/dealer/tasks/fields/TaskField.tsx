import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

interface TaskFieldProps {
  /** Stands before the value, in grey: a column of facts is read by its values. */
  label?: string;
  value: string;
  fieldStyle?: StyleProp<TextStyle>;
}

/** One line of a task's facts or history. */
export const TaskField = ({ label, value, fieldStyle }: TaskFieldProps) => (
  <TextStyled style={[styles.field, fieldStyle]}>
    {label ? <Text style={styles.label}>{label}</Text> : null}
    {value}
  </TextStyled>
);

const styles = StyleSheet.create({ field: { marginTop: 10 }, label: { color: colors.gray } });
