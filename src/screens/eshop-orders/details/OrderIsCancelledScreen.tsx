/*
 * Confirms a cancellation with a full-screen popup and offers two ways on: to the main screen, or
 * to the cancelled order. The popup is opened through the store whenever the screen gains focus,
 * and the back key is taken over for as long as the focus lasts. Only the order id arrives here,
 * so the order is loaded again before its details are opened.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES, POPUP_TYPES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { FlashMessage } from '@/components/page/FlashMessage';
import { icons } from '@/components/pictures/icons';
import { PopupFullScreen } from '@/components/popups/PopupFullScreen';
import { testId } from '@/components/testId';
import { style } from '@/components/theme/style';
import { appLifecycle } from '@/platform/appLifecycle';
import { useSaleEnd } from '@/screens/sale/shared/startSale';
import { loadOrder } from '../loadOrder';
import { useOrderParams, useOrdersNavigation } from '../routes';

const ID = 'OrderIsCancelledScreen';
/**
 * The action that opens the popup and the component that draws it must use the same name, or the
 * page would stay empty.
 */
const name = POPUP_NAMES.ORDER_IS_CANCELLED_POPUP;

/** The back end has cancelled an order. */
export function OrderIsCancelledScreen() {
  const dispatch = useAppDispatch();
  const navigation = useOrdersNavigation();
  const { id } = useOrderParams<'OrderIsCancelledScreen'>();
  const goHome = useSaleEnd();

  // The memoised callback keeps the effect from running again on each render. What onBackKey
  // returns is handed back as the cleanup, which runs when the screen loses focus.
  useFocusEffect(
    useCallback(() => {
      dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));
      // The key must not just close the popup: there is nothing beneath it.
      return appLifecycle.onBackKey(() => {
        reset('MainScreen');
        return true;
      });
    }, [dispatch]),
  );

  // Loads first and closes the popup afterwards: if no order comes, the popup with both its
  // buttons is still there. Replacing this screen means that going back from the details does not
  // return to the confirmation.
  const showOrder = async () => {
    const order = await loadOrder(id);
    if (!order) return;
    dispatch(hidePopupAction());
    navigation.replace('OrderDetailsScreen', { order });
  };

  return (
    <View style={style.container} testID={ID}>
      <View style={styles.underBanner}>
        <PopupFullScreen
          fullScreenTwoButtonsMode={{
            headerText: 'Заказ отменен',
            mainText:
              'Клиент получит SMS об отмене заказа. Менеджер по продажам может позвонить тебе для уточнения деталей отмены.',
            primaryButton: { text: 'Вернуться на главный экран', onPress: goHome },
            secondaryButton: { text: 'Посмотреть отмененный заказ', onPress: showOrder },
          }}
          image={icons.SuccessIcon}
          name={name}
          testID={testId(ID, 'PopupFullScreen')}
        />
      </View>
      <FlashMessage moveToTop testID={testId(ID, 'FlashMessage')} />
    </View>
  );
}

const styles = StyleSheet.create({ underBanner: { flex: 1, zIndex: 1 } });
