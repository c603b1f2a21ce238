/*
 * Shows an outlet's web orders as a common list, as a history and as a search by number. Each
 * screen calls useInternetOrders with its own options and spreads the result into OrdersList, so
 * loading, failure and refresh work alike in all of them. The common list does not search by
 * itself: its field only leads to the search screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';
import { useAppSelector } from '@/app/store/store';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { useDelayedSearch } from '@/components/search/useDelayedSearch';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { useOrdersNavigation } from '../routes';
import { OrdersStatistic } from '../shared/OrdersStatistic';
import { OrdersList } from './OrdersList';
import { PREFIX_ORDER, useInternetOrders } from './useInternetOrders';

/**
 * How long typing must rest before the number is passed on, so that quick typing does not start a
 * search at each key.
 */
const TYPING_PAUSE = 500;

interface FrameProps {
  headerTitle?: string;
  testID: string;
  children: ReactNode;
}

/**
 * The title is taken out of the props so that its default reaches the wrapper when a screen gives
 * none.
 */
const Frame = ({ headerTitle = 'Интернет-заказы', ...frame }: FrameProps) => (
  <ScreenWrapper backButton headerTitle={headerTitle} isShowRightButton={false} {...frame} />
);

/** The orders that wait in the outlet. */
export function OrdersCommonScreen() {
  const id = 'OrdersCommonScreen';
  const navigation = useOrdersNavigation();
  // Selects the comparison, not the role, so the screen renders anew only when the answer changes.
  // A courier gets no statistic under the list.
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  // Without options the role picks the statuses: PICKUP for SELLER_WITH_ESHOP, DELIVERY for
  // COURIER. For another role this list, too, asks for COMPLETED and CANCELED.
  const list = useInternetOrders();
  return (
    <Frame testID={id}>
      <Select
        icon={icons.SearchIcon}
        onPress={() => navigation.navigate('OrdersSearchScreen')}
        placeholder="Номер заказа"
        selectStyle={styles.field}
        testID={testId(id, 'OrdersSearch')}
      />
      <OrdersList {...list} source="Main" testID={testId(id, 'OrdersList')} />
      {!isCourier && (
        <View style={styles.statistic}>
          <OrdersStatistic testID={testId(id, 'OrdersStatistic')} />
        </View>
      )}
    </Frame>
  );
}

/** The orders that were handed out or cancelled. */
export function OrdersHistoryScreen() {
  const id = 'OrdersHistoryScreen';
  // The flag overrides the role, so everyone gets COMPLETED and CANCELED here.
  const list = useInternetOrders({ isHistory: true });
  return (
    <Frame testID={id}>
      <OrdersList {...list} source="History" testID={testId(id, 'OrdersList')} />
    </Frame>
  );
}

/** Finds an order by its number. */
export function OrdersSearchScreen() {
  const id = 'OrdersSearchScreen';
  // The field shows `typed` at once, while `delayed` follows after the pause and is what starts a
  // request.
  const { typed, delayed, setTyped } = useDelayedSearch({ delay: TYPING_PAUSE });
  // Digits that are given, even empty ones, turn the hook into a search. It asks only for a full
  // number: the 7 characters of the prefix and 8 digits make 15, which is also as many as the mask
  // below lets in.
  const list = useInternetOrders({ digits: delayed });
  return (
    <Frame headerTitle="Поиск заказа" testID={id}>
      <TextInputDynamic
        autoFocus
        fieldTitle="Номер заказа"
        mask={`${PREFIX_ORDER}[00000000]`}
        onChangeText={setTyped}
        placeholder={PREFIX_ORDER}
        style={styles.field}
        testID={testId(id, 'TextInputDynamic')}
        value={typed}
      />
      <OrdersList {...list} source="Search" testID={testId(id, 'OrdersList')} />
    </Frame>
  );
}

const styles = StyleSheet.create({
  field: { marginVertical: 8, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  statistic: {
    borderTopWidth: 1,
    borderTopColor: colors.verySlightBlue,
    paddingTop: 8,
    paddingBottom: 12,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
});
