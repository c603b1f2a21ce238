/*
 * Shows a full-screen notice whose one button calls `openStore`. The page draws no back button,
 * and the screen is wrapped in `withExitOnBack`. The role in the persisted state decides nothing
 * but the form of address.
 */
import { isSellerRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { useAppSelector } from '@/app/store/store';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { openStore } from './openStore';

/** The end of the road for a version that the back end no longer serves. */
export const HardUpdateRequired = withExitOnBack(function HardUpdateRequired() {
  // When `isSellerRole` holds, the title reads "Обнови приложение"; otherwise it is the formal
  // "Обновите приложение".
  const isInformal = isSellerRole(useAppSelector(({ persist }) => persist.userRole));
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Обновить приложение', onPress: openStore }]}
      icon={icons.UpdateIcon}
      mainText={`В этой версии приложения больше не работают основные функции. ${isInformal ? 'Используй' : 'Используйте'} новую версию.`}
      screenWrapper={{ hideBackButton: true }}
      testID="HardUpdateRequired"
      title={`${isInformal ? 'Обнови' : 'Обновите'} приложение`}
    />
  );
});
