/*
 * Lets the seller type an outlet code, check it and confirm the change. `useOutletCheck` holds the
 * code and puts the check's outcome into the store, as an error message or as the popup that asks
 * about the address. The popup's confirming button runs `changeOutlet` and moves on to one of two
 * result screens. `useWayOut` supplies the way back, which the result screens share.
 */
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { OutletCodeInfoPopup } from '@/screens/shared/OutletCodeInfoPopup';
import { changeOutlet } from './outletChange';
import { useOutletCheck } from './useOutletCheck';
import { useWayOut } from './wayOut';

const SCREEN = 'ChangeOutletScreen';

/** Where the seller says in which outlet the work goes on. */
export function ChangeOutletScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { outletCode } = useSellerParams<'ChangeOutletScreen'>();
  // `fromPersonal` goes on in the params of the result screens, which work out their own way back.
  const { fromPersonal, leave } = useWayOut();
  // The field starts with the outlet code from the route's params. `address` is set just before
  // the popup opens, and is empty when the answer had none.
  const { code, address, isWrong, isChecking, changeCode, check } = useOutletCheck(outletCode);
  const closePopup = () => dispatch(hidePopupAction());

  const confirm = async () => {
    // What is sent comes from the same `code` that the popup shows, with the leading zeros cut off
    // inside `changeOutlet`: 0002077 goes out as 2077. Nothing comes back without a known seller,
    // for a code such as 000, or when the session has changed meanwhile; then the form stays.
    const change = await changeOutlet(code);
    // The result takes the form's place, so that the back key leads past the form too.
    if (change?.isDone) navigation.replace('SuccessfulChangeOutletScreen', { fromPersonal });
    else if (change) {
      // `errorText` may be undefined, as after a status of 500; the next screen then has a text of
      // its own.
      const { errorText } = change;
      navigation.replace('FailedChangeOutletScreen', { fromPersonal, errorText });
    }
  };

  return (
    <ScreenWrapper
      backButton
      headerTitle="Торговая точка"
      isShowRightButton={false}
      testID={SCREEN}
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap
              isLoading={isChecking}
              onPress={check}
              testID={testId(SCREEN, 'CheckButton')}
              title="Изменить торговую точку"
            />
            <ButtonOneTap
              onPress={() => leave()}
              testID={testId(SCREEN, 'CancelButton')}
              title="Отменить"
              type="secondary"
            />
          </>
        }
      >
        <View style={styles.field}>
          <TextInputWithIcon
            fieldTitle="Код торговой точки"
            icon={icons.QuestionIcon}
            iconLabel="Где узнать код"
            isError={isWrong}
            keyboardType="number-pad"
            onChangeText={changeCode}
            onPressIcon={() => dispatch(showPopupAction({ name: POPUP_NAMES.OUTLET_CODE_INFO }))}
            onSubmitEditing={check}
            selectTextOnFocus
            testID={testId(SCREEN, 'OutletCode')}
            value={code}
          />
        </View>
      </FormPage>
      <OutletCodeInfoPopup onClose={closePopup} testID={testId(SCREEN, 'OutletCodeInfoPopup')} />
      <Popup
        name={POPUP_NAMES.CHECK_OUTLET_DATA}
        testID={testId(SCREEN, 'CheckOutletData')}
        title="Проверь введенные данные"
        twoButtonsMode={{
          mainText: `Адрес торговой точки ${code}: ${address}.`,
          primaryButton: { text: 'Подтвердить изменения', onPress: confirm },
          secondaryButton: { text: 'Отменить', onPress: closePopup },
        }}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  // A refusal is shown at the top of the page, and the code should still be read.
  field: { marginTop: 64 },
});
