/*
 * Draws a text with an underlined ending, all of it one pressable link. A no-break space joins the
 * two, so the line can't wrap right between them.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TextStyled } from './TextStyled';

interface TextWithLinkProps {
  text: string;
  link: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A line whose last words lead on. A finger may hit any place of it. */
export const TextWithLink = ({ text, link, onPress, style, testID }: TextWithLinkProps) => (
  <Pressable
    accessibilityRole="link"
    onPress={onPress}
    style={({ pressed }) => [styles.line, pressed && styles.pressed, style]}
    testID={testID}
  >
    <TextStyled>
      {`${text}\u00a0`}
      <TextStyled style={styles.link}>{link}</TextStyled>
    </TextStyled>
  </Pressable>
);

/**
 * The line is at least 44 points high even with one row of text. The caller's style comes last and
 * so wins over these.
 */
const styles = StyleSheet.create({
  line: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  link: { textDecorationLine: 'underline' },
});
