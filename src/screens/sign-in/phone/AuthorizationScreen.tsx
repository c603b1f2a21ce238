/*
 * Shows the phone-number form and starts the sign-in with what was typed. The screen itself holds
 * the digits, the error mark and a key for the field; signIn chooses the way and acts on the
 * screen through the callbacks it is given. Opening the screen has effects of its own, before
 * anything is typed: the role becomes that of a seller, permissions are asked for, the identity
 * client is warmed up and the last session is cleared.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { clearLastSession } from '@/api/sessionClearing';
import { trackEvent } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { hidePopupAction } from '@/app/store/appSlice';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { PhonCallButtonComponent } from '@/components/buttons/PhonCallButtonComponent';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { PHONE_DIGITS, PHONE_FIELD_MASK } from '@/components/text/textFormatters';
import { identityClient } from '@/platform/identityClient';
import { SupportPopup } from '@/screens/support/popups/SupportPopup';
import { useSignInNavigation } from '../routes';
import { AuthorizationComponent } from './AuthorizationComponent';
import { ChatIconSvg } from './ChatIconSvg';
import { EnvironmentSwitch } from './EnvironmentSwitch';
import { askForPermissions } from './firstPermissions';
import { signIn } from './signIn';

const ID = 'AuthorizationScreen';

/** Whoever comes here is a seller, whatever the last user of the phone was. */
function useSellerRole() {
  const dispatch = useAppDispatch();
  const userRole = useAppSelector(({ persist }) => persist.userRole);
  // With another role the first run just changes it. The new role runs the effect again, and that
  // second run asks for the permissions, so they are not asked for under the old role.
  useEffect(() => {
    if (userRole === UserRole.SELLER) askForPermissions();
    else dispatch(changeUserRoleAction(UserRole.SELLER));
  }, [dispatch, userRole]);
}

/** The start of every seller's sign-in: the phone number decides the way. */
export function AuthorizationScreen() {
  const dispatch = useAppDispatch();
  const { navigate } = useSignInNavigation();
  const [phoneNumber, setPhoneNumber] = useState('');
  const [isIncomplete, setIncomplete] = useState(false);
  // Counts how often the field was emptied; a new value makes React build the field anew.
  const [fieldKey, setFieldKey] = useState(0);

  useSellerRole();
  // The arrow hands the result of warmUp to React, which takes nothing but undefined or a clean-up
  // function here.
  useEffect(() => identityClient.warmUp(), []);
  useEffect(() => {
    // No number is known yet, so none is passed. signIn clears again with the typed number and
    // waits for it there, which this effect does not.
    clearLastSession();
  }, []);

  // The number is the one of the current render, so later typing does not change a submit under
  // way.
  const submit = () =>
    underLoader(() =>
      signIn(phoneNumber, {
        navigate,
        markIncomplete: () => setIncomplete(true),
        // Takes both steps: the value goes back to empty, and the new key drops the old field with
        // any state it held inside.
        emptyField() {
          setPhoneNumber('');
          setFieldKey((key) => key + 1);
        },
      }),
    );

  const becomeSeller = () => {
    // The popup's state is in the store and would outlast this screen, so it is closed before the
    // navigation.
    dispatch(hidePopupAction());
    trackEvent('Auth', 'seller_request_open');
    navigate('BecomeSeller');
  };

  return (
    <ScreenWrapper
      centeredMainTitle={false}
      headerTitle=""
      left={
        <PhonCallButtonComponent
          invertedColor
          screenName="Auth"
          testID={testId(ID, 'PhonCallButtonComponent')}
        />
      }
      mainTitle="Авторизация продавца"
      right={
        <Pressable
          accessibilityRole="button"
          onPress={() => navigate('SupportScreenNoAuth')}
          style={styles.chat}
          testID={testId(ID, 'SupportChat')}
        >
          <TextStyled>Чат поддержки</TextStyled>
          <ChatIconSvg />
        </Pressable>
      }
      testID={ID}
    >
      <AuthorizationComponent handlerSubmit={submit} testID={testId(ID, 'AuthorizationComponent')}>
        <TextInputDynamic
          fieldTitle="Номер телефона"
          isError={isIncomplete}
          key={fieldKey}
          keyboardType="number-pad"
          mask={PHONE_FIELD_MASK}
          onChangeText={(digits) => {
            setPhoneNumber(digits);
            // The mark set by a submit stays while digits are missing and goes once the number is
            // full. Deleting a digit afterwards does not bring it back; that takes another submit.
            if (digits.length === PHONE_DIGITS) setIncomplete(false);
          }}
          placeholder="+7"
          testID={testId(ID, 'TextInputDynamic')}
          value={phoneNumber}
        />
      </AuthorizationComponent>
      {!getConfig().isRelease && <EnvironmentSwitch testID={testId(ID, 'EnvironmentSwitch')} />}
      <SupportPopup
        becomeSeller={becomeSeller}
        screenName="Auth"
        testID={testId(ID, 'SupportPopup')}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  // Reaches to the edges of the header, and takes no more room than its content.
  chat: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, margin: -12 },
});
