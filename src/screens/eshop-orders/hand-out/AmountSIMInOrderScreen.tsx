/*
 * Lists the items of the current order, lets a card be scanned for each, and passes the list on to
 * the passport step. The rows are worked out at every render from the order and the scanned cards
 * in the store, less the items removed here. Removal is split: the hidden ids live in this
 * component, while the card is dropped from the store. The card's own page removes an item by
 * calling back into this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { ErrorBlock } from '@/components/page/ErrorBlock';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { useSale } from '@/screens/sale/model/sellSimClientDataContext';
import { useClientProgress } from '@/screens/sale/shared/useClientProgress';
import { type OrderSimRow, orderSimRows, TOTAL_INTERNET_ORDERS_STEPS } from '../model/handOut';
import { clearScannedSIMAction, deleteScannedSIMbyICCAction } from '../model/internetOrdersSlice';
import { useOrdersNavigation } from '../routes';
import { cardEntryRoute } from './cardEntryRoute';
import { OrderCard } from './OrderCard';

const ID = 'AmountSIMInOrderScreen';

/** The items of a larger order, each waiting for its card. */
export function AmountSIMInOrderScreen() {
  const dispatch = useAppDispatch();
  const navigation = useOrdersNavigation();
  const sale = useSale();
  const progress = useClientProgress({ currentStep: 1, totalSteps: TOTAL_INTERNET_ORDERS_STEPS });
  const { currentOrder, scannedSIMcards } = useAppSelector(({ orders }) => orders);
  // Removed items are only hidden: the order in the store keeps them, and this list of ids is gone
  // once the screen unmounts.
  const [deletedIds, setDeletedIds] = useState<string[]>([]);
  const rows = orderSimRows(currentOrder, scannedSIMcards).filter(
    ({ eshopOrderId }) => !deletedIds.includes(eshopOrderId),
  );
  // One card is enough to go on. With three rows and one card the foot shows both the warning and
  // the button; with three cards the warning is hidden.
  const hasCards = scannedSIMcards.length > 0;

  // Both steps are needed. With the row hidden but its card kept, the number of scanned cards
  // would no longer match the rows, and the warning in the foot compares the two. The updater form
  // matters because the info screen calls this function later, from the render in which it was
  // opened.
  const deleteItemInOrder = ({ eshopOrderId, ICC }: OrderSimRow) => {
    setDeletedIds((before) => [...before, eshopOrderId]);
    dispatch(deleteScannedSIMbyICCAction(ICC));
  };

  // The row goes along as the item to be scanned, with its id beside it, so the entry screen knows
  // which item the card is for.
  const scan = async (row: OrderSimRow) =>
    navigation.navigate(await cardEntryRoute(), { simToScan: row, eshopOrderId: row.eshopOrderId });

  // The count is that of the rows at the moment of opening, not of the scanned cards; the info
  // screen uses it to withhold deletion when a single row is left.
  const showInfo = (simCardWithICC: OrderSimRow) =>
    navigation.navigate('InternetOrderSIMInfoScreen', {
      simCardWithICC,
      deleteItemInOrder,
      countSIMcards: rows.length,
    });

  // Saves the rows as shown: removed items are absent, while items still without a card are
  // included. The sale has to be filled before the passport step opens.
  const proceed = () => {
    sale.save({ infoData: rows });
    navigation.navigate('PassportInput', { documentTypeId: 0 });
  };

  // Going back gives up the cards scanned so far, so they are cleared before the screen is left.
  const leave = () => {
    dispatch(clearScannedSIMAction());
    navigation.goBack();
  };

  return (
    <ScreenWrapper
      backButton
      backButtonAction={leave}
      centeredMainTitle={false}
      headerTitle="SIM в заказе"
      isShowRightButton={false}
      mainTitle="Отсканируй SIM в заказе"
      progressBar={progress}
      testID={ID}
    >
      <FormPage
        foot={
          hasCards && (
            <View style={styles.foot}>
              {/* Beside the button: at the end of a long list nobody would see it in time. */}
              <ErrorBlock
                mainText="Не все SIM из заказа отсканированы. Они не будут проданы клиенту."
                testID={testId(ID, 'ErrorBlock')}
                visible={scannedSIMcards.length < rows.length}
              />
              <ButtonOneTap
                onPress={proceed}
                testID={testId(ID, 'ContinueButton')}
                title="Продолжить"
              />
            </View>
          )
        }
      >
        {rows.map((row) => (
          <OrderCard
            key={row.eshopOrderId}
            onInfoPress={() => showInfo(row)}
            onScanPress={() => scan(row)}
            simCardWithICC={row}
            testID={testId(ID, `OrderCard${row.eshopOrderId}`)}
          />
        ))}
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ foot: { alignSelf: 'stretch', gap: 12 } });
