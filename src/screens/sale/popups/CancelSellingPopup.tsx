/*
 * Asks the seller whether to stop the sale. Going on only hides the popup, while stopping hides it
 * and then runs the function from `useSaleEnd`.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { useSaleEnd } from '../shared/startSale';

/** Asks before a sale is given up. */
export function CancelSellingPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const endSale = useSaleEnd();

  const cancel = () => {
    // The open popup is kept in the store and not in the screen, so it is hidden explicitly before
    // the sale's end takes the seller elsewhere.
    dispatch(hidePopupAction());
    endSale();
  };

  return (
    <Popup
      name={POPUP_NAMES.CANCEL_SIM_SELLING}
      testID={testID}
      twoButtonsMode={{
        mainText: 'Ты хочешь прекратить оформление договора?',
        primaryButton: {
          text: 'Продолжить оформление',
          onPress: () => dispatch(hidePopupAction()),
        },
        secondaryButton: { text: 'Прекратить оформление договора', onPress: cancel },
      }}
    />
  );
}
