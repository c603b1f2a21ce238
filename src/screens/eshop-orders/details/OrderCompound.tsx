/*
 * Lists an order's items with their prices, then delivery and the total. The items are turned into
 * lines by lineOf, and delivery and total use the same Line, so the amounts are written alike.
 */
import { StyleSheet, View } from 'react-native';
import { ExpandablePanel } from '@/components/controls/ExpandablePanel';
import { indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import type { EshopOrder } from '../model/eshopOrder';
import { lineOf } from './orderLines';

/** What an order holds and costs. The total is the web shop's own, not the sum of the lines. */
export function OrderCompound({ order, testID }: { order: EshopOrder; testID: string }) {
  // The default covers an order without items, which then falls into the panel branch with a count
  // of 0.
  const { items = [], deliveryCard, totalPrice } = order;
  // An unknown delivery price counts as 0 and hides its line, unlike the total, which stays with a
  // dash.
  const deliveryPrice = deliveryCard?.cost?.amount ?? 0;
  // Keyed by place, so equal items do not clash.
  const lines = items.map((item, place) => <Line {...lineOf(item)} key={indexKey(place)} />);
  return (
    <View testID={testID}>
      {items.length === 1 ? (
        lines
      ) : (
        <ExpandablePanel
          expandableContent={lines}
          testID={testId(testID, 'ExpandablePanel')}
          title={`В заказе ${items.length} SIM`}
        />
      )}
      {deliveryPrice > 0 && <Line amount={deliveryPrice} description="Доставка" />}
      <Line amount={totalPrice?.amount} description="Итого к оплате" isTotal />
    </View>
  );
}

interface LineProps {
  description: string;
  /** One that is not known must not read as free of charge. */
  amount?: number;
  isTotal?: boolean;
}

/**
 * A missing amount reads '— ₽', while a real 0 reads '0 ₽'. The row is one accessible element, so
 * a screen reader takes name and amount together.
 */
const Line = ({ description, amount, isTotal }: LineProps) => (
  <View accessible style={styles.line}>
    <TextStyled style={[style.container, isTotal && style.textTitle]}>{description}</TextStyled>
    <TextStyled style={isTotal && style.textTitle}>{`${amount ?? '—'} ₽`}</TextStyled>
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: 'row', gap: 16, paddingTop: 14 } });
