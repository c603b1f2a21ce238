import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';

interface TaskFieldProps {
  value: string;
  fieldStyle?: StyleProp<TextStyle>;
}

/** One line of a task's facts or history. */
export const TaskField = ({ value, fieldStyle }: TaskFieldProps) => (
  <TextStyled style={[styles.field, fieldStyle]}>{value}</TextStyled>
);

const styles = StyleSheet.create({ field: { marginTop: 10 } });
