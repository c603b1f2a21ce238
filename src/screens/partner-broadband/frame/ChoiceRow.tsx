/*
 * Draws a pressable row with a small label, the chosen content under it and an icon at the end.
 * What is chosen comes in as children, so the row knows nothing of its type.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';

interface ChoiceRowProps {
  label: string;
  /**
   * A right chevron is used when none is given.
   */
  icon?: ImageSourcePropType;
  onPress: () => void;
  children: ReactNode;
  testID?: string;
}

/** Shows what is chosen, and opens the choice. */
export const ChoiceRow = ({ label, icon, children, ...pressable }: ChoiceRowProps) => (
  <Pressable
    {...pressable}
    accessibilityRole="button"
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <TextStyled style={styles.label}>{label}</TextStyled>
      {children}
    </View>
    <Image source={icon ?? icons.ChevronRightBlackIcon} />
  </Pressable>
);

/**
 * The texts take all the width the icon leaves, which keeps the icon at the edge however short the
 * content is.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.veryLightGray,
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 4 },
  label: { fontSize: 12, color: colors.gray },
});
