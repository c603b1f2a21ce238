import { type ComponentType, useLayoutEffect, useState } from 'react';
import { requestCameraPermission } from '@/api/device/permissions';
import { reset } from '@/app/navigation/navigationService';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { useSaleKeeper } from '../model/sellSimClientDataContext';
import { ALLOW_CAMERA_ACCESS } from '../model/simVocabulary';

/** Where a card is taken in: by the camera, or by typing when that is not allowed. */
export async function intakeRoute() {
  const answer = await requestCameraPermission(ALLOW_CAMERA_ACCESS, false);
  return answer === 'granted' ? 'ScanSIM' : 'ManualInputSIM';
}

/** Leads into a new SIM sale or number transfer. */
export function useSaleStart() {
  const navigation = useSellerNavigation();
  return async (mnpStart: boolean) => {
    const route = await intakeRoute();
    navigation.navigate(mnpStart ? `Mnp${route}` : route, { freshStart: true, mnpStart });
  };
}

/**
 * Wraps a screen with which a sale may begin. Opened with `freshStart` it begins one, once, and comes
 * only then: so all of it belongs to the new sale.
 */
export function withFreshStart(Screen: ComponentType) {
  return function FreshStart() {
    const keeper = useSaleKeeper();
    const { freshStart = false, mnpStart: mnp } = useSellerParams<'ScanSIM'>();
    const [isDue, setDue] = useState(freshStart);
    useLayoutEffect(() => {
      if (!isDue) return;
      keeper.begin({ mnp });
      setDue(false);
    }, [isDue, keeper, mnp]);
    return isDue ? null : <Screen />;
  };
}

/** Leads home and leaves nothing of the sale: no record, no cards, no stored copy, no refusals. */
export function useSaleEnd() {
  const keeper = useSaleKeeper();
  return () => {
    keeper.end();
    reset('MainScreen');
  };
}
