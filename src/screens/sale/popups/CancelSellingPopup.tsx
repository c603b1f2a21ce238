import { use } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { SellSimClientDataContext } from '../model/sellSimClientDataContext';
import { resetSellSimAction } from '../model/sellSimSlice';
import { storedSale } from '../shared/storedSale';

/** Asks before a sale is given up. */
export function CancelSellingPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const { setSellSimClientData, setSims } = use(SellSimClientDataContext);

  const cancel = () => {
    dispatch(hidePopupAction());
    reset('MainScreen');
    dispatch(resetSellSimAction());
    setSellSimClientData({});
    setSims([]);
    storedSale.remove();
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
