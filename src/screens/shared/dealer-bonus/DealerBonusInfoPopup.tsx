/*
 * Renders a popup of fixed text with one button. The button dispatches `hidePopupAction` itself,
 * so the caller passes no close handler. It appears under the same popup name that the question
 * icon of `DealerBonusField` dispatches, and the two must stay equal.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Explains the bonus that sellers get for SIM cards. */
export function DealerBonusInfoPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  return (
    <Popup
      name={POPUP_NAMES.DEALER_BONUS_INFO_POPUP}
      oneButtonMode={{
        mainText:
          '«Дилер-Бонус» — специальная программа для сотрудников розничной сети, позволяющая получать дополнительный денежный бонус на административный баланс телефона за продажу SIM-карт частным клиентам. Уточнить действие программы и размер бонуса в регионе можно у представителя Kumra',
        button: { text: 'Понятно', onPress: () => dispatch(hidePopupAction()) },
      }}
      testID={testID}
      title="Программа «Дилер-Бонус»"
    />
  );
}
