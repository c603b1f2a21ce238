/*
 * Shows one line of text in a coloured box whose role lets screen readers treat it as a status
 * message.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

const BACKGROUNDS = { good: colors.lightBlueBG, bad: colors.lightRed };

interface NoticeProps {
  /**
   * Tied to the keys of BACKGROUNDS, so a new tone needs just an entry there.
   */
  tone: keyof typeof BACKGROUNDS;
  text?: string;
  testID?: string;
}

/** What a check has found, or what the seller must not overlook. */
export const Notice = ({ tone, text, testID }: NoticeProps) => (
  <View role="status" style={[styles.box, { backgroundColor: BACKGROUNDS[tone] }]} testID={testID}>
    <TextStyled>{text}</TextStyled>
  </View>
);

const styles = StyleSheet.create({
  box: { paddingVertical: 12, paddingHorizontal: 16, borderRadius: 10 },
});
