/*
 * Takes a new access code twice and puts it in place of the old one. The entry hook runs the pad
 * and hands the code to `replaceCode`, which stores it, returns to the settings and reports the
 * outcome in the banner. Closing the page stores nothing, and for a single sign-on it also ends
 * the session.
 */
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { logout } from '@/api/signOut';
import { isSingleSignOn } from '@/api/wfmSession';
import { colors } from '@/app/config/colors';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { storeCode, storedCode } from '@/screens/sign-in/shared/access-code/accessCode';
import { NewCodePage } from '@/screens/sign-in/shared/access-code/NewCodePage';
import { useNewCodeEntry } from '@/screens/sign-in/shared/access-code/newCodeEntry';

const TEST_ID = 'SetNewPinScreen';

/** Whose old access code was right makes up a new one. */
export function SetNewPinScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const returnToSettings = () => {
    if (navigation.isFocused()) {
      navigation.popTo('PersonalAreaScreen', undefined, { merge: true });
    }
  };

  const replaceCode = async (code: string) => {
    await storeCode(code);
    // The code is read back because a failed write does not surface as an error here. If 1470
    // could not be written over 2580, the read gives 2580, the two differ, and the banner shows
    // the general failure.
    const isStored = (await storedCode()) === code;
    returnToSettings();
    dispatch(
      showErrorMessageAction(
        isStored
          ? {
              errorMessage: 'Код доступа в приложение успешно изменен',
              errorMessageColor: colors.infoMessage,
            }
          : SOMETHING_WENT_WRONG,
      ),
    );
  };
  const { isRepeated, startOver, pad } = useNewCodeEntry(replaceCode);

  const close = () => {
    // Whoever signed in through the single sign-on leaves the account with it.
    if (isSingleSignOn()) logout(true);
    // The sign-out is not awaited, so the settings show at once while it runs on.
    returnToSettings();
  };

  return (
    <ScreenWrapper
      backButton={isRepeated}
      backButtonAction={startOver}
      headerTitle=""
      hideBackButton={!isRepeated}
      mainTitle={isRepeated ? 'Повтори код доступа' : 'Придумай код доступа'}
      rightButtonAction={close}
      testID={TEST_ID}
    >
      <NewCodePage
        hint={
          isRepeated
            ? 'Еще раз введи придуманный код'
            : 'Он будет использоваться для каждого входа в приложение.'
        }
        pad={pad}
        testID={TEST_ID}
      />
    </ScreenWrapper>
  );
}
