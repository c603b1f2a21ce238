/*
 * Draws one order as a card: number, date and status at the top, then the client's facts, then the
 * partner's progress. The texts are prepared by the functions of `journalOrders`, and this
 * component only places them. Gaps are treated in two ways: `progressOf` fills them with words,
 * while a contact point, client number or address that is missing leaves its label alone.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import {
  formatJournalDate,
  type JournalOrder,
  maskJournalMsisdn,
  progressOf,
} from './journalOrders';
import { StatusComponent } from './StatusComponent';

/**
 * The choice ends in null rather than using `&&`, because an empty `value` would then itself
 * become a child of the View, and React Native accepts text only inside a text component.
 */
const LabelValue = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.fact}>
    <TextStyled style={styles.label}>{label}</TextStyled>
    {value ? <TextStyled style={styles.value}>{value}</TextStyled> : null}
  </View>
);

/** One order of the journal. */
export function OrderComponent({ order, testID }: { order: JournalOrder; testID?: string }) {
  // These three are never empty; a partner number of 0, for instance, reads 'Нет данных'.
  const { partnerNumber, visit, installation } = progressOf(order);
  // The number is masked only if there is one: '70001234567' becomes '7 (***) *** 4567'. A missing
  // reason takes its label away too.
  const { MsisdnInfo, ReasonName } = order;
  // `accessible` makes the card one element for a screen reader, which then reads its texts
  // together.
  return (
    <View accessible style={styles.card} testID={testID}>
      <View style={styles.head}>
        <TextStyled style={styles.number} title>
          {order.OrderId}
        </TextStyled>
        <TextStyled style={styles.label}>{formatJournalDate(order.CreatedOn)}</TextStyled>
        <StatusComponent
          statusId={order.StatusId}
          statusText={order.StatusName}
          testID={testId(testID, 'StatusComponent')}
        />
      </View>
      <View style={styles.row}>
        <LabelValue label="Точка контакта" value={order.ContactPoint} />
        <LabelValue label="Номер клиента" value={MsisdnInfo && maskJournalMsisdn(MsisdnInfo)} />
      </View>
      <LabelValue label="Адрес" value={order.ShortAddress} />
      {ReasonName ? <LabelValue label="Причина" value={ReasonName} /> : null}
      <View style={[styles.row, styles.spread]}>
        <LabelValue label="Номер ВСМ" value={partnerNumber} />
        <LabelValue label="Таймслот" value={visit} />
        <LabelValue label="Дата инсталляции" value={installation} />
      </View>
    </View>
  );
}

/**
 * The automatic margin of `number` takes up the free width of the head and so pushes the date and
 * the status to the right.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    marginBottom: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.lightGray4,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { marginRight: 'auto' },
  row: { flexDirection: 'row', columnGap: 32 },
  // In large type a fact takes a line of its own rather than break in the middle.
  spread: { justifyContent: 'space-between', flexWrap: 'wrap', columnGap: 16, rowGap: 10 },
  fact: { flexShrink: 1, gap: 2 },
  label: { fontSize: 12, color: colors.darkGray },
  value: { fontSize: 13 },
});
