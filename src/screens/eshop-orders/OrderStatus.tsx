/*
 * Shows an order's status as a coloured badge; the text is the status itself, and the colour is
 * looked up from it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { getOrderStatusColorByType } from './model/orderStatus';

/**
 * Without a status, or with an empty one, nothing is drawn, so the test id is absent too.
 */
export const OrderStatus = ({ status, testID }: { status?: string; testID?: string }) =>
  status ? (
    <View
      style={[styles.badge, { backgroundColor: getOrderStatusColorByType(status) }]}
      testID={testID}
    >
      <TextStyled style={styles.text} title>
        {status}
      </TextStyled>
    </View>
  ) : null;

const styles = StyleSheet.create({
  badge: { paddingVertical: 3, paddingHorizontal: 8, borderRadius: 10 },
  text: { fontSize: 11, color: colors.white },
});
