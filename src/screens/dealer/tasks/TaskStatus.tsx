/*
 * Draws two small pieces of a task's summary: a coloured label with the status and a line with the
 * date of its last update. The label takes its colour from the mnemonic alone and its text from
 * the title alone.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { UPDATE_DATE_FORMAT } from './constants';
import { formatTaskTime } from './taskTimes';
import { getTaskStatusColor } from './titles';

interface TaskStatusProps {
  statusTitle?: string;
  statusMnemonic?: string;
}

export const TaskStatus = ({ statusTitle, statusMnemonic }: TaskStatusProps) => (
  <View style={[styles.label, { backgroundColor: getTaskStatusColor(statusMnemonic) }]}>
    <TextStyled style={styles.status}>{statusTitle}</TextStyled>
  </View>
);

interface TaskUpdateDateProps {
  updateDate?: string;
  style?: StyleProp<TextStyle>;
}

export function TaskUpdateDate({ updateDate, style }: TaskUpdateDateProps) {
  // Whatever makes the formatter return nothing drops the whole line, so its first word never
  // stands there without a date.
  const date = formatTaskTime(updateDate, UPDATE_DATE_FORMAT);
  return date ? <TextStyled style={[styles.date, style]}>Обновлена {date}</TextStyled> : null;
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, paddingVertical: 3, paddingHorizontal: 8, borderRadius: 4 },
  status: { fontSize: 12, color: colors.white },
  date: { fontSize: 12, color: colors.gray },
});
