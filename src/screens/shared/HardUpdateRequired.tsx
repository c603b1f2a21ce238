import { Platform } from 'react-native';
import { isSellerRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { getConfig } from '@/app/store/activeConfig';
import { useAppSelector } from '@/app/store/store';
import { FullScreenInfo } from '@/components/FullScreenInfo';
import { icons } from '@/components/icons';
import { log } from '@/platform/log';
import { otherApps } from '@/platform/otherApps';

function openStore() {
  const { appStoreLink, playMarketLink } = getConfig();
  otherApps
    .open(Platform.OS === 'ios' ? appStoreLink : playMarketLink)
    .catch((error) => log.warn('The store cannot be opened', error));
}

/** The end of the road for a version that the back end no longer serves. */
export const HardUpdateRequired = withExitOnBack(function HardUpdateRequired() {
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
