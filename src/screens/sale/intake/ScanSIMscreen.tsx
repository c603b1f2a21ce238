/*
 * Runs the scanner page: codes from the camera go to `useCardReading`, which gives back the pause
 * for the camera and the text for the popup. The other way in is typing, on a route that depends
 * on the kind of sale. Camera and popups are mounted only while the screen has focus, since a
 * pushed screen leaves this one alive beneath it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { navigate } from '@/app/navigation/navigationService';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { usePopupBeforeBack } from '@/app/navigation/usePopupBeforeBack';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Header } from '@/components/page/Header';
import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { BarcodeCamera } from '@/platform/barcodeCamera';
import {
  ChooseAnotherSIMPopup,
  UnableToIssueSIMPopup,
} from '@/screens/eshop-orders/popups/CardRefusalPopups';
import { useSaleData } from '../model/sellSimClientDataContext';
import { withFreshStart } from '../shared/startSale';
import { useSaleStep } from '../useSaleStep';
import { useCardReading } from './useCardReading';
import { Viewfinder } from './Viewfinder';

const ID = 'ScanSIMscreen';

/** Takes a card in by its barcode. */
export const ScanSIMscreen = withFreshStart(function ScanSIMscreen() {
  usePopupBeforeBack();
  const navigation = useSellerNavigation();
  const params = useSellerParams<'ScanSIM'>();
  const { bottom } = useSafeAreaInsets();
  const { isMnp, track } = useSaleStep('intake');
  const isHandOut = useSaleData(({ isInternetOrders }) => isInternetOrders);
  // Losing focus takes the camera away altogether, while `paused` below leaves it mounted.
  const cameraActive = useIsFocused();
  const { read, paused, messageText, resume } = useCardReading(params);
  const [torchOn, setTorchOn] = useState(false);
  // Set when the camera reports a failure, and not cleared while the screen stays mounted. The
  // viewfinder then writes in its frame that there is no camera.
  const [hasNoCamera, setHasNoCamera] = useState(false);

  const toggleTorch = () => {
    setTorchOn(!torchOn);
    // `torchOn` still has its value from before the press here, so a lit torch is reported as
    // switched off.
    track('Scan_SIM', torchOn ? 'scan_sim_flashlight_off' : 'scan_sim_flashlight_on');
  };

  const openManualEntry = () => {
    const { SIMcards, addMore, fromOrder, simToScan, eshopOrderId } = params;
    // The sale and the transfer hand on the cards and the order flags. A hand-out gets the item to
    // scan and the order's id instead, because its card belongs to one item of a web-shop order.
    const handedOn = { SIMcards, addMore, fromOrder };
    // The transfer is asked about first and so wins over a hand-out if both flags are set. An
    // ordinary sale is what remains.
    if (isMnp) navigation.push('MnpManualInputSIM', handedOn);
    else if (isHandOut) navigate('InternetOrderManualInputSIMScreen', { simToScan, eshopOrderId });
    else navigation.push('ManualInputSIM', handedOn);
    // Runs for both ways into typing, the button on the page and the second button of the popup.
    resume();
  };

  // The camera goes on as it is: a second one would have to wait for it.
  const scanAgain = () => {
    setTorchOn(false);
    track('Scan_SIM', 'scan_sim_again');
  };

  return (
    <View style={[styles.page, { paddingBottom: bottom }]} testID={ID}>
      {cameraActive && (
        <BarcodeCamera
          onFailure={() => setHasNoCamera(true)}
          onRead={read}
          paused={paused}
          torchOn={torchOn}
        />
      )}
      <Viewfinder hasNoCamera={hasNoCamera} />
      <Header
        right={
          <HeaderButton
            accessibilityLabel={torchOn ? 'Выключить фонарик' : 'Включить фонарик'}
            icon={torchOn ? icons.FlashOffIcon : icons.FlashOnIcon}
            onPress={toggleTorch}
            reach={12}
            testID={testId(ID, 'TorchButton')}
          />
        }
        testID={testId(ID, 'Header')}
        title="Сканирование SIM"
      />
      <TextStyled style={styles.hint}>
        {'Помести штрих-код SIM в рамку.\nСканирование произойдет автоматически.'}
      </TextStyled>
      <ButtonOneTap
        buttonStyle={styles.manual}
        onPress={() => {
          // The event belongs to this button alone: the popup's button of the same title calls
          // `openManualEntry` without it.
          openManualEntry();
          track('Scan_SIM', 'scan_sim_manually');
        }}
        testID={testId(ID, 'ManualButton')}
        title="Ввести вручную"
      />
      {/* Another scanner may lie beneath this one. */}
      {cameraActive && (
        <>
          <Popup
            name={POPUP_NAMES.SELL_SIM}
            testID={testId(ID, 'Popup')}
            twoButtonsMode={{
              mainText: messageText,
              primaryButton: { text: 'Сканировать еще раз', onPress: afterClosing(scanAgain) },
              secondaryButton: { text: 'Ввести вручную', onPress: afterClosing(openManualEntry) },
            }}
          />
          <UnableToIssueSIMPopup testID={testId(ID, 'UnableToIssueSIMPopup')} />
          <ChooseAnotherSIMPopup testID={testId(ID, 'ChooseAnotherSIMPopup')} />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  hint: { margin: 16, marginTop: 24, lineHeight: 22, color: colors.white, textAlign: 'center' },
  manual: {
    alignSelf: 'flex-start',
    marginTop: 'auto',
    paddingHorizontal: 20,
    backgroundColor: 'transparent',
  },
});
