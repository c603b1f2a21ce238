/*
 * Draws one row of an order list: number, date, status, last day of issue and client. It works
 * from the short listed form of an order and fetches nothing; pressing it is left to the list,
 * which loads the full order. Dates and client details may be missing, and each then disappears
 * without leaving its label or separator behind.
 */
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { BouncedTouchable } from '@/components/buttons/BouncedTouchable';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { shownNumber } from '@/components/text/textFormatters';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import type { ListedOrder } from '../model/eshopOrder';
import { OrderStatus } from '../OrderStatus';
import { orderDay } from '../orderDay';

interface OrderItemProps {
  order: ListedOrder;
  /**
   * Takes no argument, because the list has already bound the order id.
   */
  onPress: () => void;
  testID: string;
}

export function OrderItem({ order, onPress, testID }: OrderItemProps) {
  // The last day falls back to the change date only when cancelAfter is null or undefined. With
  // cancelAfter on the 10th and a change on the 3rd, the 10th is shown; without cancelAfter, the
  // 3rd is.
  const placed = orderDay(order.createdOn);
  // A list that names no last day has only that of the last change.
  const lastDay = orderDay(order.cancelAfter ?? order.changedOn);
  // Empty parts are filtered out before the client line is joined, so a client with a name but no
  // phone gets no leading comma. Two lines at most keep a long name from stretching the row.
  return (
    <BouncedTouchable onPress={onPress} scaleTo={0.95} style={styles.order} testID={testID}>
      <View style={styles.line}>
        <View style={styles.name}>
          <TextStyled style={style.textTitle}>{`№ ${order.eshopOrderId}`}</TextStyled>
          {placed ? <TextStyled style={styles.note}>{`от ${placed}`}</TextStyled> : null}
        </View>
        <OrderStatus status={order.statusNameDisplay} testID={testId(testID, 'OrderStatus')} />
      </View>
      {lastDay ? <TextStyled style={styles.note}>{`Выдача до ${lastDay}`}</TextStyled> : null}
      <View style={styles.line}>
        <TextStyled numberOfLines={2} style={style.container}>
          {[shownNumber(order.clientPhone ?? ''), order.clientName].filter(Boolean).join(', ')}
        </TextStyled>
        <Image source={icons.ChevronRightBlackIcon} />
      </View>
    </BouncedTouchable>
  );
}

/**
 * The number and date take the width that the status leaves and wrap when it is too narrow:
 * columnGap parts them on one line, rowGap once the date has dropped below.
 */
const styles = StyleSheet.create({
  order: {
    gap: 4,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.verySlightBlue,
  },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 8,
    rowGap: 4,
  },
  note: { fontSize: 13, color: colors.darkGray },
});
