/*
 * Clears the sale's slice, asks for the camera and opens the first screen, chosen by the answer
 * and by the kind of sale.
 */
import { requestCameraPermission } from '@/api/device/permissions';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppDispatch } from '@/app/store/store';
import { resetSellSimAction } from '../model/sellSimSlice';

export const ALLOW_CAMERA_ACCESS =
  'Разреши приложению доступ к камере, чтобы отсканировать SIM-карту.';

/** Begins a SIM sale or a number transfer: with the camera, or without it by typing. */
export function useSaleStart() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  return async (mnpStart: boolean) => {
    // Runs before the wait for the permission, so the old data are gone when the next screen
    // opens.
    dispatch(resetSellSimAction());
    const canScan = (await requestCameraPermission(ALLOW_CAMERA_ACCESS, false)) === 'granted';
    // Without the camera and with `mnpStart` true, for example, the route is 'MnpManualInputSIM'.
    const [ofSale, ofTransfer] = canScan
      ? (['ScanSIM', 'MnpScanSIM'] as const)
      : (['ManualInputSIM', 'MnpManualInputSIM'] as const);
    navigation.navigate(mnpStart ? ofTransfer : ofSale, { freshStart: true, mnpStart });
  };
}
