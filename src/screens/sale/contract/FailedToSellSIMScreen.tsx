/*
 * Tells the seller that the contract could not be completed; its one button ends the sale, so
 * another attempt starts from the beginning.
 */
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useSaleEnd } from '../shared/startSale';

export function FailedToSellSIMScreen() {
  const endSale = useSaleEnd();
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Завершить', onPress: endSale }]}
      icon={icons.SmthWentWrongIcon}
      mainText="Повтори оформление договора."
      screenWrapper={{ headerTitle: 'Результат' }}
      testID="FailedToSellSIMScreen"
      title="Не удалось завершить оформление договора"
    />
  );
}
