/*
 * Offers a way from the result of a sale into the home-internet flow, handing over this client's
 * address, numbers, name and tariffs once the address check has succeeded. The sale record is read
 * at the press, and the caller's `onLeave` runs before the navigation is reset.
 */
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import {
  isPelorinCheckSuccess,
  type PelorinAddressParams,
} from '@/screens/home-internet/model/saleCheck';
import { PelorinButton } from '@/screens/home-internet/shared/PelorinButton';
import { usePelorinCheckContext } from '@/screens/home-internet/shared/PelorinCheckContext';
import { useSale } from '../model/sellSimClientDataContext';

interface HomeInternetButtonProps {
  onLeave: () => void;
  testID?: string;
}

/** Leads from a sale's result into a home-internet order for the same client. */
export function HomeInternetButton({ onLeave, testID }: HomeInternetButtonProps) {
  const navigation = useSellerNavigation();
  const sale = useSale();
  const { permissions } = useTokenData();
  const { fullAddress, checkState } = usePelorinCheckContext();
  const isCheckSuccess = isPelorinCheckSuccess(checkState);
  // Stands after the hooks, which React needs in the same order at every render.
  if (!checkPermission(permissions, SellerPermissions.NEW_BC_ORDER_SCREEN)) return null;

  function ofThisClient(): PelorinAddressParams | undefined {
    // Without a successful check the order still opens, but with no data of this client.
    if (!isCheckSuccess || !fullAddress || !checkState) return undefined;
    const { resultScreenData, clientInfo } = sale.sellSimClientData();
    return {
      fullAddress,
      checkState,
      phoneNumbers: resultScreenData?.successNumbers,
      nickname: clientInfo?.firstName,
      tariffs: resultScreenData?.tariffs,
    };
  }
  function openOrder() {
    onLeave();
    const params = { screen: 'PelorinAddress', params: ofThisClient() };
    // Index 1 makes `Pelorin` active above `MainScreen`, so going back does not reach the finished
    // sale.
    navigation.reset({ index: 1, routes: [{ name: 'MainScreen' }, { name: 'Pelorin', params }] });
  }

  return <PelorinButton isCheckSuccess={isCheckSuccess} onPress={openOrder} testID={testID} />;
}
