import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';

export const saleLook = StyleSheet.create({
  /** Raised from the page. */
  card: {
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(31, 34, 41, 0.16)',
  },
  /** Set into the page or a card. */
  box: { padding: 16, borderRadius: 12, backgroundColor: colors.lightGray3 },
  hint: { fontSize: 13, lineHeight: 18, color: colors.darkGray },
});
