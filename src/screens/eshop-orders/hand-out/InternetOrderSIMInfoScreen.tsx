/*
 * Shows the card scanned for one order item and offers to replace it or to take the item out of
 * the sale. The row comes in the route parameters, so the page does not follow later changes in
 * the store and is left after either action. Replacing drops the card from the store and opens
 * card entry again, while deleting goes through a function supplied by the list, which also hides
 * the item.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { navigate } from '@/app/navigation/navigationService';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { formatToICC, shownNumber } from '@/components/text/textFormatters';
import { CardAction } from '@/screens/sale/shared/CardAction';
import { Fact } from '@/screens/sale/shared/Fact';
import { deleteScannedSIMbyICCAction } from '../model/internetOrdersSlice';
import { ConfirmDeleteSIMinOrderPopup } from '../popups/ConfirmDeleteSIMinOrderPopup';
import { useOrderParams, useOrdersNavigation } from '../routes';
import { cardEntryRoute } from './cardEntryRoute';

const ID = 'InternetOrderSIMInfoScreen';

/** The card that an item has got: it can be exchanged, or left out of the sale with its item. */
export function InternetOrderSIMInfoScreen() {
  const dispatch = useAppDispatch();
  const navigation = useOrdersNavigation();
  // The function belongs to the list screen and changes that screen's own state, so it relies on
  // the list still being mounted underneath.
  const { simCardWithICC: row, deleteItemInOrder, countSIMcards } = useOrderParams<typeof ID>();

  // The way of entry is settled before the old card is dropped, so the item keeps its card while
  // the camera is being asked for.
  const scanAgain = async () => {
    const route = await cardEntryRoute();
    dispatch(deleteScannedSIMbyICCAction(row.ICC));
    // Who gives up must come back to the list, not to the page of a card that is gone.
    navigate('AmountSIMInOrderScreen');
    navigate(route, { simToScan: row, eshopOrderId: row.eshopOrderId });
  };

  // Runs once the popup has been confirmed. The list removes the row and its card first, and then
  // comes back into view without them.
  const onConfirmDelete = () => {
    deleteItemInOrder(row);
    navigation.goBack();
  };

  // The price is compared with zero and not used bare, because a bare 0 would be rendered as text
  // outside a text component, which React Native does not allow. Deletion needs more than one row,
  // so the last item cannot be taken out here.
  return (
    <ScreenWrapper
      centeredMainTitle={false}
      headerTitle="Информация о SIM"
      isShowRightButton={false}
      mainTitle={shownNumber(row.phoneNumber)}
      testID={ID}
    >
      <FormPage>
        <Fact label="ICC" value={formatToICC(row.ICC)} />
        {row.tariff ? <Fact label="Тариф" value={row.tariff} /> : null}
        {row.price > 0 && <Fact label="Баланс" value={`${row.price} ₽`} />}
        <CardAction
          icon={icons.PhotoIcon}
          onPress={scanAgain}
          testID={testId(ID, 'ScanAgainButton')}
          title="Сканировать повторно"
        />
        {countSIMcards > 1 && (
          <CardAction
            icon={icons.DeleteIcon}
            isMuted
            onPress={() =>
              dispatch(showPopupAction({ name: POPUP_NAMES.CONFIRM_DELETE_SIM_IN_ORDER_POPUP }))
            }
            testID={testId(ID, 'DeleteButton')}
            title="Удалить SIM из продажи"
          />
        )}
      </FormPage>
      <ConfirmDeleteSIMinOrderPopup
        onConfirmDelete={onConfirmDelete}
        testID={testId(ID, 'DeletePopup')}
      />
    </ScreenWrapper>
  );
}
