/*
 * Confirms the change; both buttons end it in the same way, and the event is reported when
 * `fromPersonal` is set.
 */
import { trackEvent } from '@/app/analytics/analytics';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useWayOut } from './wayOut';

/** The seller works in another outlet from now on. */
export function SuccessfulChangeOutletScreen() {
  const { fromPersonal, leave } = useWayOut();
  const finish = () => {
    // The time reaches the screen beneath as a param, telling it of the change.
    leave({ outletChangedAt: Date.now() });
    if (fromPersonal) trackEvent('Profile', 'store_name_done');
  };
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Готово', onPress: finish }]}
      icon={icons.SuccessIcon}
      screenWrapper={{ hideBackButton: true, isShowRightButton: true, rightButtonAction: finish }}
      testID="SuccessfulChangeOutletScreen"
      title="Торговая точка изменена"
    />
  );
}
