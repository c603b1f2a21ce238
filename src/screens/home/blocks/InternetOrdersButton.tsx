/*
 * Draws the tile for handing out web-shop orders, and on a press begins a sale of that kind and
 * opens the orders.
 */
import { UserRole } from '@/app/config/userRole';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { MainScreenButton } from '@/components/buttons/MainScreenButton';
import { InternetOrderSvg } from '@/components/pictures/drawings';
import { useSaleKeeper } from '@/screens/sale/model/sellSimClientDataContext';

interface InternetOrdersButtonProps {
  /** The seller hands out web-shop orders. */
  show?: boolean;
  testID?: string;
}

/** Leads to the web-shop orders, of which a courier has only the number. */
export function InternetOrdersButton({ show = false, testID }: InternetOrdersButtonProps) {
  const navigation = useSellerNavigation();
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  const sales = useSaleKeeper();

  const open = () => {
    // Begun before navigating, so that the orders screen finds the new sale and not the one
    // before.
    sales.begin({ isInternetOrders: true });
    // A courier lands directly on the search by number; without params the others get the
    // navigator's own first screen.
    navigation.navigate('InternetOrders', isCourier ? { screen: 'OrdersSearchScreen' } : undefined);
  };

  return (
    <MainScreenButton
      disabled={!show}
      halfScreen
      icon={<InternetOrderSvg />}
      onPress={open}
      testID={testID}
      title="Выдать заказ"
    />
  );
}
