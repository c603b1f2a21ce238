/*
 * Shows the facts of the first scanned card in the orders store, then leads either on to the next
 * step of the sale or to a new scan of the same item. What is shown comes from the store, while
 * what is saved into the sale comes from the route's `SIMcards`, so whoever opens this screen has
 * to fill both.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { requestCameraPermission } from '@/api/device/permissions';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { closePopup } from '@/app/navigation/usePopupBeforeBack';
import { useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToICC, shownNumber } from '@/components/text/textFormatters';
import { itemOfHandOut } from '@/screens/eshop-orders/model/eshopOrder';
import { useSale } from '../model/sellSimClientDataContext';
import { balanceOf } from '../model/simCards';
import { ALLOW_CAMERA_ACCESS } from '../model/simVocabulary';
import { CardAction } from '../shared/CardAction';
import { Fact } from '../shared/Fact';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';

const ID = 'CheckSIMdataScreen';

/** Shows the card for a web-shop order of one item, before the client's data are taken. */
export function CheckSIMdataScreen() {
  const navigation = useSellerNavigation();
  const { SIMcards } = useSellerParams<'CheckSIMdata'>();
  const sale = useSale();
  const { track, goOn } = useSaleStep('check');
  const { scannedSIMcards, currentOrder, orderItemById } = useAppSelector(({ orders }) => orders);
  // The default card stands in when nothing has been scanned, so that the fields below can be read
  // from an object even then.
  const [card = { phoneNumber: '' }] = scannedSIMcards;
  const { ICC, phoneNumber, rate = '', eshopOrderId } = card;
  // Serves as the tariff when the card has no rate of its own. A rate of "Круг" is shown as it is,
  // an empty one gives way to this name, and one like "300" hides the line altogether.
  const nameInOrder = orderItemById.find(({ msisdn }) => msisdn === phoneNumber)?.frontName;

  // `addListener` returns its own unsubscriber, which the effect hands back as its cleanup.
  useEffect(() => navigation.addListener('blur', closePopup), [navigation]);

  const scanAgain = async () => {
    track('SIM_Information', 'sim_Information_scan_again');
    if ((await requestCameraPermission(ALLOW_CAMERA_ACCESS)) !== 'granted') return;
    // A push puts a new scanner on top even if the stack already holds one. It is given the item
    // and the order's id, so that the next card is read for the same item.
    navigation.push('ScanSIM', {
      simToScan: itemOfHandOut(currentOrder, eshopOrderId),
      eshopOrderId,
    });
  };

  const proceed = () => {
    // The card data are saved before `goOn`, so that the sale already holds them when the step
    // changes.
    sale.save({ infoData: SIMcards });
    goOn({ documentTypeId: 0 });
    track('SIM_Information', 'sim_Information_continue');
  };

  return (
    <SaleFrame
      headerTitle="Информация о SIM"
      mainTitle="Проверь данные SIM-карты"
      step="check"
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            onPress={proceed}
            testID={testId(ID, 'ContinueButton')}
            title="Продолжить продажу"
          />
        }
      >
        <Fact label="ICC" value={ICC && formatToICC(ICC)} />
        <TextStyled accessibilityRole="header" style={styles.heading} title>
          Данные SIM из интернет-заказа
        </TextStyled>
        <Fact label="Номер" value={shownNumber(phoneNumber)} />
        {/* With a digit it is a number, not a tariff. */}
        {!/\d/.test(rate) && <Fact label="Тариф" value={rate || nameInOrder} />}
        {balanceOf(card) > 0 && <Fact label="Баланс" value={`${card.balance} ₽`} />}
        <CardAction
          icon={icons.PhotoIcon}
          onPress={scanAgain}
          testID={testId(ID, 'ScanAgainButton')}
          title="Сканировать повторно"
        />
      </FormPage>
    </SaleFrame>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 15 },
});
