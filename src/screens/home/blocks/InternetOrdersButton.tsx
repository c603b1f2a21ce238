import { use } from 'react';
import { UserRole } from '@/app/config/userRole';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { InternetOrderSvg } from '@/components/pictures/drawings';
import { SellSimClientDataContext } from '@/screens/sale/model/sellSimClientDataContext';
import { storedSale } from '@/screens/sale/shared/storedSale';
import { MainScreenButton } from './MainScreenButton';

interface InternetOrdersButtonProps {
  /** The seller hands out web-shop orders. */
  show?: boolean;
  testID?: string;
}

/** Leads to the web-shop orders, of which a courier has only the number. */
export function InternetOrdersButton({ show = false, testID }: InternetOrdersButtonProps) {
  const navigation = useSellerNavigation();
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  const { setSellSimClientData } = use(SellSimClientDataContext);

  const open = () => {
    navigation.navigate('InternetOrders', isCourier ? { screen: 'OrdersSearchScreen' } : undefined);
    // Nothing of an earlier sale goes into the hand-out.
    storedSale.remove();
    setSellSimClientData({ isInternetOrders: true });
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
