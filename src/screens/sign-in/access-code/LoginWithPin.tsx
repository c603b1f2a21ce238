/*
 * Shows the screen that asks for an existing access code, with a pad, the attempts left and a way
 * out of the account. What the user does on the pad is handled by useCodeEntry; this component
 * decides which controls are drawn and how the user is addressed. The exit button works through
 * the store: it dispatches the popup's name, and the Popup mounted at the bottom under that same
 * name holds the logout question.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { HeaderButton } from '@/components/page/HeaderButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { LogoutPopup } from '../popups/LogoutPopup';
import { AttemptsLeft } from '../shared/access-code/AttemptsLeft';
import { CodePad } from '../shared/access-code/CodePad';
import { useCodeEntry } from './codeEntry';

const TEST_ID = 'LoginWithPin';

/**
 * Indexed by the sensor that useCodeEntry reports, so each sensor it can name, apart from the
 * empty one, needs an entry here.
 */
const sensorKeys = {
  FaceID: { source: icons.FaceIdBlackIcon, accessibilityLabel: 'Войти по лицу' },
  TouchID: { source: icons.FingerprintIcon, accessibilityLabel: 'Войти по отпечатку пальца' },
};

/** The lock of the app: it opens to the access code, or to the user's finger or face. */
export const LoginWithPin = withExitOnBack(function LoginWithPin() {
  const dispatch = useAppDispatch();
  // A dealer is addressed formally ("Введите", not "Введи") and gets no button for a forgotten
  // code.
  const isDealer = useAppSelector(({ persist }) => persist.userRole === UserRole.DEALER);
  const hasBiometry = useAppSelector(({ persist }) => persist.persistSession.useBiometry);
  // The hook has to stay above the early return below, since React needs the same hooks in the
  // same order on each render.
  const entry = useCodeEntry();

  // A pad would only mislead those who have no code to enter.
  if (entry.attempts === undefined) return <ScreenWrapper hideButtons testID={TEST_ID} />;

  // Zero attempts still draw the pad, because the check above is for undefined alone. The biometry
  // key needs both the user's setting and a sensor: with the setting on and an empty sensor name
  // the place stays without a picture.
  return (
    <ScreenWrapper
      headerTitle=""
      hideBackButton
      mainTitle={`${isDealer ? 'Введите' : 'Введи'} код доступа`}
      right={
        <HeaderButton
          accessibilityLabel="Выйти из учетной записи"
          icon={icons.ExitBlackIcon}
          onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.LOGOUT }))}
          reach={10}
          testID={testId(TEST_ID, 'ExitButton')}
        />
      }
      testID={TEST_ID}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
        <CodePad
          {...entry.pad}
          bottomLeftButton={hasBiometry && entry.sensor && <Image {...sensorKeys[entry.sensor]} />}
          onBottomLeftButtonPress={entry.enterByBiometry}
          testID={testId(TEST_ID, 'PinComponent')}
        />
        <AttemptsLeft attempts={entry.attempts} testID={testId(TEST_ID, 'AttemptsLeft')} />
        {!isDealer && (
          <ButtonOneTap
            onPress={entry.forgetCode}
            testID={testId(TEST_ID, 'ForgotCode')}
            title="Не помню код"
            type="secondary"
          />
        )}
      </ScrollView>
      <Popup
        accessibilityLabel="Выход из учетной записи"
        name={POPUP_NAMES.LOGOUT}
        testID={testId(TEST_ID, 'Popup')}
      >
        <LogoutPopup testID={testId(TEST_ID, 'LogoutPopup')} />
      </Popup>
    </ScreenWrapper>
  );
});

const styles = StyleSheet.create({
  // On a small phone the pad and what follows are higher than the screen.
  page: { flexGrow: 1 },
});
