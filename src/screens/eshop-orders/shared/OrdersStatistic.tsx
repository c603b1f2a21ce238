/*
 * Shows how many orders the user has completed and cancelled, with a link to the whole history.
 * The user's id from the store is the key under which `useLoaded` fetches the figures, and the
 * inner component draws them, or dashes as long as there are none.
 */
import { View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLoaded } from '@/api/useLoaded';
import { UserRole } from '@/app/config/userRole';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { BlockHeader, Figure, FiguresPanel, MoreLink } from '@/components/page/Figures';
import { testId } from '@/components/testId';

/**
 * Either count may be missing from an answer.
 */
interface HandledOrders {
  completed?: number;
  canceled?: number;
}

/** How many web-shop orders the seller has handed out and cancelled. */
export function OrdersStatistic({ testID }: { testID?: string }) {
  const navigation = useSellerNavigation();
  // A courier sees the same figures, but no link to the list of all orders.
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  // A missing id, or 0, leaves `useLoaded` without a key; any other id is turned into text for the
  // request.
  const userId = useAppSelector(({ user }) => user.userProfile.userId);
  const { last: statistic } = useLoaded(
    userId ? String(userId) : undefined,
    (id) => apiCatalogue.orders.getUsersStatisticById({ id }),
    'The numbers of handled orders are not known',
  );

  return (
    <View testID={testID}>
      <BlockHeader title="История заказов">
        {!isCourier && (
          <MoreLink
            onPress={() => navigation.navigate('OrdersHistoryScreen')}
            testID={testId(testID, 'AllOrders')}
            title="Все заказы"
          />
        )}
      </BlockHeader>
      <OrdersStatisticComponent
        statistic={statistic}
        testID={testId(testID, 'OrdersStatisticComponent')}
      />
    </View>
  );
}

interface OrdersStatisticComponentProps {
  /** None until the figures are known. */
  statistic?: HandledOrders;
  testID?: string;
}

const OrdersStatisticComponent = ({ statistic, testID }: OrdersStatisticComponentProps) => {
  // The dashes replace a missing answer, not a missing count: `{ completed: 3 }` shows 3 and hands
  // `Figure` undefined for the cancelled ones.
  const { completed, canceled } = statistic ?? { completed: '–', canceled: '–' };
  return (
    <FiguresPanel>
      <Figure caption="Завершено" testID={testId(testID, 'Completed')} value={completed} />
      <Figure caption="Отменено" testID={testId(testID, 'Canceled')} value={canceled} />
    </FiguresPanel>
  );
};
