import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Tells which field of an address comes before the locked one; it is opened with a `popupText`. */
export function LockedAddressFieldPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  return (
    <Popup
      name={POPUP_NAMES.BLOCKED_ADDRESS_FIELD_PRESSED}
      oneButtonMode={{ button: { text: 'Закрыть', onPress: () => dispatch(hidePopupAction()) } }}
      testID={testID}
    />
  );
}
