/*
 * Builds the native stack for signing in and registering. `firstRoute` picks the opening screen
 * from the persisted state, and from then on the screens move by route name. Those names are what
 * other code navigates to, and several differ from the component's name, such as "UpdateRequired"
 * for `HardUpdateRequired`. The navigator hides its header for the whole stack.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { store } from '@/app/store/store';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { SupportScreenNoAuth } from '@/screens/support/shared/SupportScreenNoAuth';
import { ApplicationSendingFailedScreen } from './become-seller/ApplicationSendingFailedScreen';
import { ApplicationSentScreen } from './become-seller/ApplicationSentScreen';
import { BecomeSellerScreen } from './become-seller/BecomeSellerScreen';
import { NumberBlockedScreen } from './blocked/NumberBlockedScreen';
import { AuthorizationScreen } from './phone/AuthorizationScreen';
import { PreAuthScreen } from './phone/PreAuthScreen';
import { LoginQIVScreen } from './questionnaire/LoginQIVScreen';
import { RegistrationSignatureScreen } from './questionnaire/RegistrationSignatureScreen';
import { SellerProfileScreen } from './questionnaire/SellerProfileScreen';
import { LoadingScreen } from './recognition-database/LoadingScreen';
import { LoginWithBiometry } from './shared/access-code/LoginWithBiometry';
import { SetPin } from './shared/access-code/SetPin';
import { DocumentScreen } from './shared/DocumentScreen';
import { SetPassword } from './shared/password/SetPassword';
import { SuccessfulRegistrationScreen } from './shared/SuccessfulRegistrationScreen';
import { ConfirmationCode } from './sms-code/ConfirmationCode';

/**
 * Route names must be unique within this stack, and those that `firstRoute` returns must be
 * registered in it, or the navigator has no such screen to open with.
 */
const Stack = createNativeStackNavigator();

/**
 * For screens that replace one another without a transition. `as const` keeps 'none' a literal
 * type; widened to `string`, it would not fit the `animation` option.
 */
const still = { animation: 'none' } as const;
/**
 * Used for setting the password and the access code: besides having no animation, these screens
 * cannot be swiped away to the one before.
 */
const stillWithoutWayBack = { ...still, gestureEnabled: false };

/** Read once, when the stack is shown: what changes while a seller signs in moves no screen. */
function firstRoute() {
  // `getState` takes a snapshot and subscribes to nothing, so a role stored during the sign-in
  // does not render the navigator again. `initialRouteName` counts only when the stack first
  // builds its state.
  const { isAuthInProcess, userRole } = store.getState().persist;
  // Tested before the role: a sign-in under way opens 'PreAuthScreen' even when a role is already
  // stored. Without one, a stored role gives 'Authorization' and no role gives 'LoadingScreen'.
  if (isAuthInProcess) return 'PreAuthScreen';
  // Nobody has ever come as far as the sign-in on this phone.
  return userRole ? 'Authorization' : 'LoadingScreen';
}

/** The screens of somebody who is not registered on this phone. */
export const RegistrationStackNavigator = () => (
  <Stack.Navigator initialRouteName={firstRoute()} screenOptions={{ headerShown: false }}>
    <Stack.Screen getComponent={() => AuthorizationScreen} name="Authorization" options={still} />
    <Stack.Screen getComponent={() => SupportScreenNoAuth} name="SupportScreenNoAuth" />
    <Stack.Screen getComponent={() => ConfirmationCode} name="ConfirmationCode" options={still} />
    <Stack.Screen getComponent={() => NumberBlockedScreen} name="NumberBlocked" />
    <Stack.Screen getComponent={() => SellerProfileScreen} name="SellerProfile" options={still} />
    <Stack.Screen getComponent={() => DocumentScreen} name="Document" options={still} />
    <Stack.Screen getComponent={() => LoginWithBiometry} name="LoginWithBiometry" options={still} />
    <Stack.Screen
      getComponent={() => SetPassword}
      name="SetPassword"
      options={stillWithoutWayBack}
    />
    <Stack.Screen
      getComponent={() => SetPin}
      initialParams={{ navigator: 'registration' }}
      name="SetPin"
      options={stillWithoutWayBack}
    />
    <Stack.Screen getComponent={() => SuccessfulRegistrationScreen} name="SuccessfulRegistration" />
    <Stack.Screen getComponent={() => BecomeSellerScreen} name="BecomeSeller" />
    <Stack.Screen getComponent={() => ApplicationSentScreen} name="ApplicationSent" />
    <Stack.Screen
      getComponent={() => ApplicationSendingFailedScreen}
      name="ApplicationSendingFailed"
    />
    <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
    <Stack.Screen
      getComponent={() => RegistrationSignatureScreen}
      name="RegistrationSignature"
      options={still}
    />
    <Stack.Screen getComponent={() => LoginQIVScreen} name="LoginQIVScreen" options={still} />
    <Stack.Screen getComponent={() => LoadingScreen} name="LoadingScreen" options={still} />
    <Stack.Screen getComponent={() => PreAuthScreen} name="PreAuthScreen" options={still} />
  </Stack.Navigator>
);
