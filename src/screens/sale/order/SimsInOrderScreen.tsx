/*
 * Shows the cards of the running sale as an order that can be added to and submitted. The sale's
 * own list is the source: useOrderCatalogue completes the cards in it and writes them back, and
 * cardOf derives a row for each from the catalogue and the seller's rights. The derived rows are
 * not stored, so a change in the sale or the catalogue shows with the next render. Scanning and
 * submitting both run through the same step object, and submitting moves on only when submitOrder
 * agrees.
 */
import { StyleSheet, View } from 'react-native';
import { useSingleStep } from '@/api/singleStep';
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { style } from '@/components/theme/style';
import { holdsOneCard } from '../intake/admission';
import { useSale, useSims } from '../model/sellSimClientDataContext';
import { MAX_SIM_COUNT } from '../model/simVocabulary';
import { AddSimOptionsPopup } from '../popups/AddSimOptionsPopup';
import { SaleFrame } from '../shared/SaleFrame';
import { intakeRoute, withFreshStart } from '../shared/startSale';
import { useSaleStep } from '../useSaleStep';
import { AddSimButton, ScanSimButton } from './OrderButtons';
import { OrderList } from './OrderList';
import { canBeSubmitted, cardOf } from './orderCards';
import { submitOrder } from './submitOrder';
import { useCardRemovalOnBack } from './useCardRemovalOnBack';
import { useOrderCatalogue } from './useOrderCatalogue';

const SCREEN = 'SimsInOrderScreen';

/** One client's order: its cards with their tariffs and numbers, and the step into the contract. */
function SimsInOrder() {
  // Only GO_BACK and POP drop the last card, so leaving the order by a reset keeps its cards.
  useCardRemovalOnBack();
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { mainClientName } = useSellerParams<'SimsInOrder'>();
  const sale = useSale();
  const sims = useSims();
  const { isMnp, goOn } = useSaleStep('order');
  const step = useSingleStep();
  const eSimSite = useAppSelector(({ sellSim }) => sellSim.siteIdData.eSim.siteId);
  const { permissions } = useTokenData();

  const may = (permission: string) => checkPermission(permissions, permission);
  // Decides both which button is offered and what a scan does: an order of one card keeps the scan
  // button even when it is full, because the scan replaces that card.
  const isOfOneCard = holdsOneCard(permissions, isMnp);
  // Besides showing or hiding rows, readsInstallments decides whether a card's balance can block
  // it: without that right tariffNotAvailable stays false.
  const rights = {
    readsServices: may(SellerPermissions.ADDITIONAL_SERVICES_READ),
    readsInstallments: may(SellerPermissions.INSTALLMENTS_READ),
  };
  const { catalogue, isLoading, retry, addESim } = useOrderCatalogue(rights);
  const cards = sims.map((sim) => cardOf(sim, catalogue, rights));

  const scanSim = () =>
    step.run(async () => {
      // Emptied before the new card is scanned, so that card replaces the old one instead of
      // joining it. An empty order can't be submitted.
      if (isOfOneCard) sale.setSims([]);
      const route = await intakeRoute();
      // The sale may have ended while the route was awaited, and then no intake screen may open.
      if (sale.isRunning()) navigation.push(route, { fromOrder: true });
    });

  const submit = () =>
    step.run(async () => {
      // On a refusal the screen stays: submitOrder has marked the refused cards numberNotAvailable
      // by then, which disables the submit button.
      if (await submitOrder(sale, cards)) goOn(isMnp ? undefined : { documentTypeId: 0 });
    });

  return (
    <SaleFrame
      backButton
      disableTouchable
      headerTitle="SIM в заказе"
      invertedColor={false}
      mainTitle="Ты продаешь клиенту SIM"
      step="order"
      testID={SCREEN}
    >
      <Loader containerStyle={style.container} showLoader={isLoading} />
      {!isLoading && (
        <>
          <OrderList cards={cards} mainClientName={mainClientName} testID={SCREEN}>
            {isOfOneCard && (
              <ScanSimButton onScanSimPress={scanSim} testID={testId(SCREEN, 'ScanSimButton')} />
            )}
            {!isOfOneCard && sims.length < MAX_SIM_COUNT && (
              <AddSimButton
                onAddSimPress={() =>
                  dispatch(showPopupAction({ name: POPUP_NAMES.ADD_SIM_OPTIONS_POPUP }))
                }
                testID={testId(SCREEN, 'AddSimButton')}
              />
            )}
          </OrderList>
          <View style={styles.foot}>
            {retry && (
              <ButtonOneTap onPress={retry} title="Повторить загрузку" type="blackStroke" />
            )}
            <ButtonOneTap
              disabled={!canBeSubmitted(cards)}
              onPress={submit}
              testID={testId(SCREEN, 'SubmitButton')}
              title="Оформить"
            />
          </View>
        </>
      )}
      <AddSimOptionsPopup
        disabledESIM={!eSimSite || !may(SellerPermissions.UNTEMPLATED_ESIM_SELL)}
        onAddESimPress={addESim}
        onScanSimPress={scanSim}
      />
    </SaleFrame>
  );
}

export const SimsInOrderScreen = withFreshStart(SimsInOrder);

const styles = StyleSheet.create({
  foot: { paddingTop: 8 },
});
