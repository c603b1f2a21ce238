/*
 * Lays out one pressable line of a popup, with an icon, a title and an optional text, and a
 * separator to go between such lines.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SeparatorLine } from '../page/SeparatorLine';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';

interface PopupRowProps {
  icon: ImageSourcePropType;
  title: string;
  /**
   * When empty or missing, no second line is drawn and the title alone is centred beside the icon.
   */
  text?: string;
  onPress: () => void;
  testID: string;
}

export const PopupRow = ({ icon, title, text, onPress, testID }: PopupRowProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    testID={testID}
  >
    <Image source={icon} />
    <View style={styles.texts}>
      <TextStyled style={styles.title}>{title}</TextStyled>
      {text ? <TextStyled style={styles.text}>{text}</TextStyled> : null}
    </View>
  </Pressable>
);

/** Begins where the texts do. */
export const RowSeparator = () => <SeparatorLine marginLeft={56} />;

/**
 * RowSeparator's 56 is the left padding of 16, an icon 24 wide and the gap of 16; a change to
 * either style has to be carried over there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  text: { color: colors.darkGray },
});
