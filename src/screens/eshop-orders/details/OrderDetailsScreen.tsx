/*
 * Shows a single order taken whole from the route parameters, with its status, dates, contents,
 * address and contacts, and lets the seller hand it out or cancel it. Nothing is fetched here, so
 * what is shown stays as it was passed in. Rows and the cancel button only put a popup name into
 * the store; the popups themselves are mounted at the end of the same page and receive their data
 * as props. Both cancellation popups end in one handler, which asks the back end and then leaves
 * for the confirmation screen.
 */
import { StyleSheet, View } from 'react-native';
import { copyText } from '@/api/device/copyText';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { StyledField } from '@/components/fields/StyledField';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { isCanGiveOrder } from '../model/orderStatus';
import { OrderStatus } from '../OrderStatus';
import { orderDay } from '../orderDay';
import {
  CancelInternetOrderPopup,
  type CancelReason,
  ReasonCancellingInternetOrderPopup,
} from '../popups/CancelOrderPopups';
import { ContactWithClientPopup } from '../popups/ContactWithClientPopup';
import { DeliveryAddressPopup } from '../popups/DeliveryAddressPopup';
import { InternetOrdersSupportPopup } from '../popups/InternetOrdersSupportPopup';
import { useOrderParams, useOrdersNavigation } from '../routes';
import { cancelOrder } from './cancelOrder';
import { OrderCompound } from './OrderCompound';
import { useGiveOrder } from './useGiveOrder';

const ID = 'OrderDetailsScreen';

/** One order, as it was when it was opened. */
export function OrderDetailsScreen() {
  // The hook runs at render, as hooks must, and gives back the function that starts the hand-out
  // when the button is pressed.
  const dispatch = useAppDispatch();
  const navigation = useOrdersNavigation();
  const { order } = useOrderParams<'OrderDetailsScreen'>();
  const giveOrder = useGiveOrder(order);
  // A missing phone becomes an empty string, which disables the contacts row and hides its icon.
  // Missing items become an empty list, so the check below can run without a guard.
  const { id, clientPhone = '', clientName, deliveryCard, items = [] } = order;
  const address = deliveryCard?.deliveryAddress ?? '';
  // One item that is not an ESIM is enough: ESIM and SIM together give true, a lone ESIM gives
  // false. An item with no sim value counts as a card, as it does in lineOf.
  const hasCard = items.some(({ sim }) => sim !== 'ESIM');
  // Both days are tested before they are shown, so an order without one of them loses that line
  // and not the whole heading.
  const placed = orderDay(order.createdOn);
  const lastDay = orderDay(order.cancelAfter);
  // Takes the name first and returns the press handler, so calling it during render dispatches
  // nothing; the popup opens on the press.
  const show = (name: PopupName) => () => dispatch(showPopupAction({ name }));

  // Serves both cancellation popups, so whichever of them supplies the reason, the outcome is
  // handled the same way.
  const cancel = async (reason: CancelReason) => {
    // On false the popup and the page are left as they are, and the seller can try again. Any
    // message has been dispatched by cancelOrder already, so none is added here.
    if (!(await cancelOrder(id, reason))) return;
    // The open popup is recorded in the store, which outlives this screen, so it has to be closed
    // by hand before the screen goes.
    dispatch(hidePopupAction());
    // A reset and not a push: the history then holds the confirmation alone, and going back cannot
    // reach this page with the status from before the cancellation. Only the id travels on, since
    // the order held here is out of date by now.
    navigation.reset({ routes: [{ name: 'OrderIsCancelledScreen', params: { id } }] });
  };

  // The status rules the whole foot: when the order cannot be given, the cancel button disappears
  // together with the hand-out button. When it can be given but holds no card, only the hand-out
  // button is disabled and cancelling stays possible.
  return (
    <ScreenWrapper
      backButton
      headerTitle="Информация о заказе"
      isShowRightButton={false}
      testID={ID}
    >
      <FormPage
        foot={
          isCanGiveOrder(order.statusName) && (
            <>
              <ButtonOneTap
                buttonStyle={styles.button}
                disabled={!hasCard}
                onPress={giveOrder}
                testID={testId(ID, 'GiveButton')}
                title={hasCard ? 'Выдать заказ' : 'ESIM недоступна к выдачи'}
              />
              <ButtonOneTap
                buttonStyle={styles.button}
                onPress={show(POPUP_NAMES.CANCEL_INTERNET_ORDER_POPUP)}
                testID={testId(ID, 'CancelButton')}
                title="Отменить заказ"
                type="secondary"
              />
            </>
          )
        }
      >
        <View style={styles.head}>
          <View style={styles.name}>
            <TextStyled accessibilityRole="header" title>{`№ ${id}`}</TextStyled>
            <OrderStatus status={order.statusNameDisplay} testID={testId(ID, 'OrderStatus')} />
          </View>
          {placed ? <TextStyled style={styles.note}>{`Принят ${placed}`}</TextStyled> : null}
          {lastDay ? (
            <TextStyled style={styles.note}>{`Выдача до ${lastDay} включительно`}</TextStyled>
          ) : null}
          <OrderCompound order={order} testID={testId(ID, 'OrderCompound')} />
        </View>
        {address ? (
          <StyledField
            containerStyle={styles.field}
            label="Адрес доставки"
            onLongPress={() => copyText(address, 'Адрес скопирован')}
            onPress={show(POPUP_NAMES.DELIVERY_ADDRESS_POPUP)}
            testID={testId(ID, 'Address')}
            value={address}
          />
        ) : null}
        <StyledField
          containerStyle={styles.field}
          description={clientName}
          disabled={!clientPhone}
          label="Контакты клиента"
          onLongPress={() => copyText(clientPhone, 'Номер скопирован')}
          onPress={show(POPUP_NAMES.CONCTACT_WITH_CLIENT_POPUP)}
          showIcon={Boolean(clientPhone)}
          testID={testId(ID, 'Contacts')}
          value={clientPhone || 'Номер не указан'}
        />
        <StyledField
          containerStyle={styles.field}
          onPress={show(POPUP_NAMES.INTERNET_ORDERS_SUPPORT_POPUP)}
          testID={testId(ID, 'Support')}
          value="Получить помощь по заказу"
        />
      </FormPage>
      <ContactWithClientPopup
        address={address}
        clientPhone={clientPhone}
        orderNumber={id}
        testID={testId(ID, 'ContactWithClientPopup')}
      />
      <DeliveryAddressPopup
        address={address}
        point={deliveryCard?.courierInfo}
        testID={testId(ID, 'DeliveryAddressPopup')}
      />
      <InternetOrdersSupportPopup testID={testId(ID, 'InternetOrdersSupportPopup')} />
      <CancelInternetOrderPopup onConfirm={cancel} testID={testId(ID, 'CancelPopup')} />
      <ReasonCancellingInternetOrderPopup onConfirm={cancel} testID={testId(ID, 'ReasonPopup')} />
    </ScreenWrapper>
  );
}

/**
 * The name row wraps, so a status that does not fit beside the order number moves to a line of its
 * own.
 */
const styles = StyleSheet.create({
  head: { gap: 4 },
  name: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  note: { color: colors.darkGray },
  field: { paddingTop: 14, borderTopWidth: 1, borderTopColor: colors.verySlightBlue },
  button: { marginBottom: 4 },
});
