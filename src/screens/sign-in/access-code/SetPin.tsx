/*
 * Lets the user choose an access code and then either finishes the sign-in or leads on to the
 * biometry screen. The entry and its repeat live in useNewCodeEntry, which hands the confirmed
 * code to goOn and tells through isRepeated which of the two titles to show. The closing popup
 * leads to breakOff instead, which can happen while goOn is still waiting, so goOn looks at the
 * focus before it moves on.
 */
import { clearDealerUserData } from '@/api/sessionClearing';
import { logout } from '@/api/signOut';
import { isSingleSignOn } from '@/api/wfmSession';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { CancelAuthPopup } from '../popups/CancelAuthPopup';
import { useSignInNavigation, useSignInParams } from '../routes';
import { dropCode, storeCode } from '../shared/access-code/accessCode';
import { NewCodePage } from '../shared/access-code/NewCodePage';
import { useNewCodeEntry } from '../shared/access-code/newCodeEntry';
import { askSensor } from '../shared/access-code/sensor';
import { finishSignIn } from './finishRegistration';

const TEST_ID = 'SetPin';

/** The user makes up an access code and repeats it. */
export const SetPin = withExitOnBack(function SetPin() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const { navigator } = useSignInParams<'SetPin'>();
  const isDealer = useAppSelector(({ persist }) => persist.userRole === UserRole.DEALER);

  // The code is stored before the sensor is asked about, and both are awaited. The focus is
  // checked after the last wait, because the user may have left during either. An empty sensor
  // name means there is nothing to offer, so the sign-in ends here.
  const goOn = async (code: string) => {
    await storeCode(code);
    const { biometryTypes } = await askSensor();
    // Whoever has broken off meanwhile is signed in with nothing, so the code must not stay either.
    if (!navigation.isFocused()) await dropCode();
    else if (biometryTypes === '') finishSignIn();
    else navigation.replace('LoginWithBiometry');
  };
  const { isRepeated, startOver, pad } = useNewCodeEntry(goOn);

  // The popup is hidden first on both ways out. In the "main" stack nothing else is undone.
  // Elsewhere the stack is reset to the role's own start, then a dealer's data is cleared and a
  // single sign-on is logged out.
  const breakOff = () => {
    dispatch(hidePopupAction());
    // The code screen finds no code and asks for the password; what lies beneath stays.
    if (navigator === 'main') return navigation.replace('LoginWithPin');
    const start = isDealer ? 'DealerAuthorizationScreen' : 'Authorization';
    navigation.reset({ index: 0, routes: [{ name: start }] });
    if (isDealer) clearDealerUserData();
    if (isSingleSignOn()) logout(true);
  };

  const [title, hint] = isRepeated
    ? [
        isDealer ? 'Повторите' : 'Повтори',
        `Еще раз ${isDealer ? 'введите' : 'введи'} придуманный код доступа`,
      ]
    : [
        isDealer ? 'Придумайте' : 'Придумай',
        'Он будет использоваться для каждого входа в приложение.',
      ];

  // The back arrow exists during the repeat alone and goes to the first entry, not to the previous
  // screen.
  return (
    <ScreenWrapper
      backButton={isRepeated}
      backButtonAction={startOver}
      closingPopup={
        <CancelAuthPopup
          onConfirmCancelAction={breakOff}
          testID={testId(TEST_ID, 'CancelAuthPopup')}
        />
      }
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      headerTitle=""
      hideBackButton={!isRepeated}
      mainTitle={`${title} код доступа`}
      testID={TEST_ID}
    >
      <NewCodePage hint={hint} pad={pad} testID={TEST_ID} />
    </ScreenWrapper>
  );
});
