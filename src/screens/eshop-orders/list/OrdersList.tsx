/*
 * Shows orders for the main list, the history and the search, with the source deciding on day
 * headings, refreshing and the text for an empty result. The orders are grouped by day and then
 * flattened into one array, in which headings and orders are told apart by the presence of
 * eshopOrderId. Loading, failing and finding nothing are kept apart, so a failed request does not
 * read as an empty list. Pressing an order loads it in full before its details are opened.
 */
import { FlashList } from '@shopify/flash-list';
import { Keyboard, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { LoadFailure } from '@/components/page/LoadFailure';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { loadOrder } from '../loadOrder';
import { useOrdersNavigation } from '../routes';
import { daySections } from './daySections';
import { OrderItem } from './OrderItem';
import type { OrdersState } from './useInternetOrders';

type Source = 'Main' | 'History' | 'Search';

interface OrdersListProps extends OrdersState {
  /** Only the main list names its days. */
  source: Source;
  refreshing: boolean;
  /**
   * Serves both the pull gesture and the retry button of the failure notice.
   */
  onRefresh: () => void;
  testID: string;
}

export function OrdersList({
  orders,
  isOrdersLoading,
  hasFailed,
  source,
  refreshing,
  onRefresh,
  testID,
}: OrdersListProps) {
  const navigation = useOrdersNavigation();
  // This return has to stay below the navigation hook, since hooks must run in the same order at
  // every render.
  if (isOrdersLoading) return <Loader containerStyle={style.container} showLoader />;

  const isMain = source === 'Main';
  // Two days with two orders and one give five rows on the main list and three elsewhere. A
  // heading row keeps its section's data, from which its total is counted.
  const rows = daySections(orders ?? [], new Date()).flatMap((section) =>
    isMain ? [section, ...section.data] : section.data,
  );

  // The banner goes; a page that is blank then would read as one without orders.
  const failure = hasFailed ? (
    <LoadFailure onRetry={onRefresh} text="Не удалось загрузить заказы" />
  ) : null;

  // The row holds only the listed form, while the details screen needs the whole order. If none
  // comes back, the list simply stays where it is.
  const open = async (eshopOrderId: string) => {
    Keyboard.dismiss();
    const order = await loadOrder(eshopOrderId);
    if (order) navigation.navigate('OrderDetailsScreen', { order });
  };

  // Item types let FlashList reuse a view for a row of the same kind, so getItemType and
  // renderItem must tell rows apart by the same test. An empty array means nothing was found,
  // whereas missing orders show the failure, or nothing if there was none. Outside the main list,
  // pulling to refresh is offered only after a failure.
  return (
    <FlashList
      data={rows}
      getItemType={(row) => ('eshopOrderId' in row ? 'order' : 'day')}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={orders ? <OrderNotFoundComponent source={source} /> : failure}
      maintainVisibleContentPosition={{ disabled: true }}
      onScrollBeginDrag={Keyboard.dismiss}
      refreshControl={
        isMain || hasFailed ? (
          <PullToRefresh onRefresh={onRefresh} refreshing={refreshing} />
        ) : undefined
      }
      renderItem={({ item }) =>
        'eshopOrderId' in item ? (
          <OrderItem
            onPress={() => open(item.eshopOrderId)}
            order={item}
            testID={testId(testID, 'OrderItem')}
          />
        ) : (
          <OrdersSectionTitle note={`Всего ${item.data.length}`} title={item.title} />
        )
      }
      scrollEventThrottle={16}
      testID={testID}
    />
  );
}

const OrdersSectionTitle = ({ title, note }: { title: string; note: string }) => (
  <View style={styles.section}>
    <TextStyled accessibilityRole="header" title>
      {title}
    </TextStyled>
    <TextStyled style={styles.note}>{note}</TextStyled>
  </View>
);

/**
 * The main list keeps its look when empty, with a heading for today in place of a notice. History
 * and search share the notice, but the advice on what to type appears for search alone.
 */
function OrderNotFoundComponent({ source }: { source: Source }) {
  if (source === 'Main') return <OrdersSectionTitle note="Нет обслуживания" title="Сегодня" />;
  return (
    <View style={styles.nothing}>
      <TextStyled accessibilityRole="header" title>
        Ничего не нашли
      </TextStyled>
      {source === 'Search' && (
        <TextStyled style={[styles.note, styles.hint]}>
          Убедись, что правильно написал. Можно искать по номеру заказа.
        </TextStyled>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  note: { color: colors.darkGray },
  nothing: { alignItems: 'center', gap: 8, padding: 32 },
  hint: { textAlign: 'center' },
});
