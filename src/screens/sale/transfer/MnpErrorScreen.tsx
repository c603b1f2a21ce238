/*
 * Shows why a number was refused and offers two ways on: another sale or the end of this one. The
 * reason comes with the route; a missing or empty one is replaced by the general error text.
 */
import { ERROR_OCCURED } from '@/api/requestParts';
import { navigate, reset } from '@/app/navigation/navigationService';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useSaleKeeper } from '../model/sellSimClientDataContext';
import { intakeRoute, useSaleEnd } from '../shared/startSale';

/** The number can't be transferred; back leads to its field. */
export function MnpErrorScreen() {
  const { text } = useSellerParams<'MnpErrorScreen'>();
  const sales = useSaleKeeper();
  const endSale = useSaleEnd();

  // The new sale begins before its first screen opens. The stack is reset before the route is
  // awaited, so the intake screen lies directly on the main one.
  const sellAnother = async () => {
    sales.begin({ mnp: true });
    reset('MainScreen');
    navigate(await intakeRoute());
  };

  return (
    <FullScreenInfo
      buttons={[
        { buttonTitle: 'Продать новую SIM', onPress: sellAnother },
        { buttonTitle: 'Завершить', buttonType: 'secondary', onPress: endSale },
      ]}
      icon={icons.SimDisabledIcon}
      mainText={text || ERROR_OCCURED}
      screenWrapper={{ headerTitle: 'Номер клиента' }}
      testID="ResultScreen.FullScreenInfo"
      title="Перенос номера в Kumra недоступен"
    />
  );
}
