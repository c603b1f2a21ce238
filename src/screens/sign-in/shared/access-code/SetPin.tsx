/*
 * Lets the user type a new access code twice, stores it once both entries agree and leads on to
 * the biometry screen or straight to the end of the sign-in. Each key press passes the local code
 * state through the functions of newCode; the outcome returned with a digit decides between
 * storing, an error message and simply waiting for more. Breaking off goes through the closing
 * popup and ends in a place that depends on the navigator parameter and the user's role.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { logout } from '@/api/signOut';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppDispatch, useAppSelector } from '@/app/store/store';
import { PinComponent } from '@/components/PinComponent';
import { ScreenWrapper } from '@/components/ScreenWrapper';
import { TextStyled } from '@/components/TextStyled';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { CancelAuthPopup } from '../../popups/CancelAuthPopup';
import { useSignInNavigation, useSignInParams } from '../../routes';
import { dropCode, storeCode } from './accessCode';
import { finishSignIn } from './finishRegistration';
import { addDigit, completeEntry, deleteDigit, NO_CODE } from './newCode';
import { askSensor } from './sensor';

const TEST_ID = 'SetPin';

/** The user makes up an access code and repeats it. */
export const SetPin = withExitOnBack(function SetPin() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const { navigator } = useSignInParams<'SetPin'>();
  const isDealer = useAppSelector(({ persist }) => persist.userRole === UserRole.DEALER);
  const [code, setCode] = useState(NO_CODE);

  const goOn = async () => {
    // This closure still holds the entry from before the last digit. That is enough, because the
    // first code was complete before the repeat began.
    await storeCode(code.first);
    // Without a prompt this only asks which sensor there is. A sensor that fails is answered with
    // an empty biometryTypes, so such a phone goes straight to finishSignIn.
    const { biometryTypes } = await askSensor();
    // Whoever has broken off meanwhile is signed in with nothing, so the code must not stay either.
    if (!navigation.isFocused()) await dropCode();
    else if (biometryTypes === '') finishSignIn();
    else navigation.replace('LoginWithBiometry');
  };
  // The outcome is taken from what addDigit returns and not from the state, which changes only
  // with the next render.
  const add = (digit: string) => {
    const next = addDigit(code, digit);
    setCode(next.code);
    if (next.outcome === 'confirmed') goOn();
    if (next.outcome === 'different') dispatch(showErrorMessageAction('Коды не совпадают'));
    if (next.outcome === 'too often different') {
      dispatch(showErrorMessageAction('Слишком много попыток ввести код'));
    }
  };

  const breakOff = () => {
    dispatch(hidePopupAction());
    // The code screen finds no code and asks for the password; what lies beneath stays.
    if (navigator === 'main') return navigation.replace('LoginWithPin');
    // Outside the main navigator the whole stack is replaced by one start screen, so the back key
    // cannot return to the half-finished sign-in.
    const start = isDealer ? 'DealerAuthorizationScreen' : 'Authorization';
    navigation.reset({ index: 0, routes: [{ name: start }] });
    // Read from the store at this moment, as the component does not subscribe to the flag; without
    // it there is no logout.
    if (store.getState().persist.isWfmAuthenticated) logout(true);
  };

  // A dealer is addressed formally and anybody else informally: for the repeat the title becomes
  // "Повторите код доступа" or "Повтори код доступа".
  const [title, hint] = code.isRepeated
    ? [
        isDealer ? 'Повторите' : 'Повтори',
        `Еще раз ${isDealer ? 'введите' : 'введи'} придуманный код доступа`,
      ]
    : [
        isDealer ? 'Придумайте' : 'Придумай',
        'Он будет использоваться для каждого входа в приложение.',
      ];

  // The back button is there only during the repeat, and it drops the first code as well, so both
  // entries begin again. During the first entry the closing popup is the way out.
  return (
    <ScreenWrapper
      backButton={code.isRepeated}
      backButtonAction={() => setCode(NO_CODE)}
      closingPopup={
        <CancelAuthPopup
          onConfirmCancelAction={breakOff}
          testID={testId(TEST_ID, 'CancelAuthPopup')}
        />
      }
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      headerTitle=""
      hideBackButton={!code.isRepeated}
      mainTitle={`${title} код доступа`}
      testID={TEST_ID}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
        <TextStyled style={styles.hint} testID={testId(TEST_ID, 'Hint')}>
          {hint}
        </TextStyled>
        <PinComponent
          code={code.isRepeated ? code.repeat : code.first}
          onDeleteButtonPress={() => setCode(deleteDigit(code))}
          onNumButtonPress={add}
          pinInputCompletedAction={() => setCode(completeEntry(code))}
          testID={testId(TEST_ID, 'PinComponent')}
        />
      </ScrollView>
    </ScreenWrapper>
  );
});

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Room for two lines, so that the pad stays under the thumb when the shorter hint comes.
  hint: { minHeight: 40, marginHorizontal: HORIZONTAL_PAGE_PADDING, textAlign: 'center' },
});
