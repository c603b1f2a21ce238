import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { whileWanted } from '@/api/latestOnly';
import { UserRole } from '@/app/config/userRole';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { BlockHeader, Figure, FiguresPanel, MoreLink } from '@/components/page/Figures';
import { testId } from '@/components/testId';
import { log } from '@/platform/log';

interface HandledOrders {
  completed?: number;
  canceled?: number;
}

/** How many web-shop orders the seller has handed out and cancelled. */
export function OrdersStatistic({ testID }: { testID?: string }) {
  const navigation = useSellerNavigation();
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  const userId = useAppSelector(({ user }) => user.userProfile.userId);
  const [statistic, setStatistic] = useState<HandledOrders>();
  const timesToRepeat = useTimesToRepeat(!statistic);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each repetition asks anew
  useEffect(() => {
    if (!userId) return;
    return whileWanted((isWanted) => {
      apiCatalogue.orders
        .getUsersStatisticById({ id: String(userId) })
        .then((answer) => {
          if (isWanted()) setStatistic(answer ?? {});
        })
        .catch(() => log.warn('The numbers of handled orders are not known'));
    });
  }, [userId, timesToRepeat]);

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
  const { completed, canceled } = statistic ?? { completed: '–', canceled: '–' };
  return (
    <FiguresPanel>
      <Figure caption="Завершено" testID={testId(testID, 'Completed')} value={completed} />
      <Figure caption="Отменено" testID={testId(testID, 'Canceled')} value={canceled} />
    </FiguresPanel>
  );
};
