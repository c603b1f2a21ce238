import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { store } from '@/app/store/store';
import { isDatabaseOffered } from '@/screens/sale/shared/recognition';
import { LoadingScreen } from '@/screens/sign-in/recognition-database/LoadingScreen';
import type { SignInRoutes } from '@/screens/sign-in/routes';
import { later, loadLaterScreens } from './later';

const Stack = createNativeStackNavigator();

const still = { animation: 'none' } as const;
const stillWithoutWayBack = { ...still, gestureEnabled: false };

interface Route {
  name: keyof SignInRoutes | 'UpdateRequired';
  component: ComponentType;
  options?: NativeStackNavigationOptions;
  initialParams?: object;
}

const routes: Route[] = [
  { name: 'Authorization', component: later('AuthorizationScreen'), options: still },
  { name: 'SupportScreenNoAuth', component: later('SupportScreenNoAuth') },
  { name: 'ConfirmationCode', component: later('ConfirmationCode'), options: still },
  { name: 'NumberBlocked', component: later('NumberBlockedScreen') },
  { name: 'SellerProfile', component: later('SellerProfileScreen'), options: still },
  { name: 'Document', component: later('DocumentScreen'), options: still },
  { name: 'LoginWithBiometry', component: later('LoginWithBiometry'), options: still },
  { name: 'SetPassword', component: later('SetPassword'), options: stillWithoutWayBack },
  {
    name: 'SetPin',
    component: later('SetPin'),
    options: stillWithoutWayBack,
    initialParams: { navigator: 'registration' },
  },
  { name: 'SuccessfulRegistration', component: later('SuccessfulRegistrationScreen') },
  { name: 'BecomeSeller', component: later('BecomeSellerScreen') },
  { name: 'ApplicationSent', component: later('ApplicationSentScreen') },
  { name: 'ApplicationSendingFailed', component: later('ApplicationSendingFailedScreen') },
  { name: 'UpdateRequired', component: later('HardUpdateRequired') },
  {
    name: 'RegistrationSignature',
    component: later('RegistrationSignatureScreen'),
    // A stroke that begins near the pad's left edge would be iOS's swipe back.
    options: stillWithoutWayBack,
  },
  { name: 'LoginQIVScreen', component: later('LoginQIVScreen'), options: still },
  { name: 'LoadingScreen', component: LoadingScreen, options: still },
  { name: 'PreAuthScreen', component: later('PreAuthScreen'), options: still },
];

/** Read once, when the stack is shown: what changes while a seller signs in moves no screen. */
function firstRoute() {
  const state = store.getState();
  const { isAuthInProcess, userRole } = state.persist;
  if (isAuthInProcess) return 'PreAuthScreen';
  // Without a role nobody has ever come as far as the sign-in on this phone.
  return !userRole && isDatabaseOffered(state) ? 'LoadingScreen' : 'Authorization';
}

/** So long the first screen has the connection for itself. */
const MOMENT = 1000;

/** The screens of somebody who is not registered on this phone. */
export function RegistrationStackNavigator() {
  useEffect(() => {
    const loading = setTimeout(loadLaterScreens, MOMENT);
    return () => clearTimeout(loading);
  }, []);
  return (
    <Stack.Navigator initialRouteName={firstRoute()} screenOptions={useStackOptions()}>
      {routes.map((route) => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
}
