import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';

/** Leads back to where the outlet change was opened. */
export function useWayOut() {
  const navigation = useSellerNavigation();
  const { fromPersonal = false } = useSellerParams<'ChangeOutletScreen'>();
  return {
    fromPersonal,
    leave(news?: { outletChangedAt: number }) {
      // Without news the settings stay as they are.
      if (fromPersonal) navigation.popTo('PersonalAreaScreen', news, { merge: true });
      else navigation.popTo('MainScreen');
    },
  };
}
