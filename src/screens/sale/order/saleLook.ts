import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { CARD_SHADOW } from '@/components/theme';

export const saleLook = StyleSheet.create({
  /** Raised from the page. */
  card: {
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  /** Set into the page or a card. */
  box: { padding: 16, borderRadius: 12, backgroundColor: colors.lightGray3 },
  hint: { fontSize: 13, lineHeight: 18, color: colors.darkGray },
});
