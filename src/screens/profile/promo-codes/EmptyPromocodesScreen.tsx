/*
 * Shows a short grey note in the middle of the page for a seller without promo codes; it keeps no
 * state and merely passes testID on.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

export const EmptyPromocodesScreen = ({ testID }: { testID?: string }) => (
  <View style={styles.page} testID={testID}>
    <TextStyled style={styles.text}>Промокоды пока отсутствуют</TextStyled>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: HORIZONTAL_PAGE_PADDING },
  text: { color: colors.gray, textAlign: 'center' },
});
