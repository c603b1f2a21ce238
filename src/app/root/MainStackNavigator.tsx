/*
 * Sets up the stack of a registered seller: the ways to enter or renew an access code, the screens
 * that block work, and the tabs under the route MainScreen. The persisted flag isAuthenticated
 * picks the first route and decides whether HomeRehearsal runs beside the screens. All of it is
 * drawn inside AccessCodeGate, which receives the stack's state.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { logUserDidScreenshot } from '@/api/device/screenshotReport';
import { AccessCodeGate } from '@/app/navigation/accessCodeGate';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { useAppSelector } from '@/app/store/store';
import { screenshots } from '@/platform/screenshots';
import { SalesHistoryScreen } from '@/screens/service-history/SalesHistoryScreen';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { LoginWithBiometry } from '@/screens/sign-in/access-code/LoginWithBiometry';
import { LoginWithPin } from '@/screens/sign-in/access-code/LoginWithPin';
import { SetPin } from '@/screens/sign-in/access-code/SetPin';
import { NumberBlockedScreen } from '@/screens/sign-in/blocked/NumberBlockedScreen';
import { TooManyLoginAttemptsScreen } from '@/screens/sign-in/blocked/TooManyLoginAttemptsScreen';
import { LoginWithPassword } from '@/screens/sign-in/password/LoginWithPassword';
import { SetPassword } from '@/screens/sign-in/password/SetPassword';
import { ConfirmationCode } from '@/screens/sign-in/sms-code/ConfirmationCode';
import { BottomTabNavigator } from './BottomTabNavigator';
import { HomeRehearsal } from './HomeRehearsal';
import { VersionChangesScreen } from './VersionChangesScreen';

const Stack = createNativeStackNavigator();

/**
 * Shared by the routes that appear without a slide. The const assertion keeps the literal 'none',
 * which the options type asks for; a plain string would not fit.
 */
const still = { animation: 'none' } as const;

/** The seller's side of the app: the access code first, then the tabs with all the daily work. */
export function MainStackNavigator() {
  // The arrow hands what onTaken returns to React as the effect's cleanup; braces without a return
  // would lose it.
  useEffect(() => screenshots.onTaken(logUserDidScreenshot), []);
  // Who has just registered on this phone is at work already; every later start asks for the code.
  const isAuthenticated = useAppSelector(({ persist }) => persist.isAuthenticated);

  // The navigator reads initialRouteName only when it mounts, so a later change of isAuthenticated
  // moves no screen, though it does take HomeRehearsal away. The layout wraps the navigator as a
  // whole, not each screen. SetPin gets 'main' here, while RegistrationStackNavigator registers
  // the same name with 'registration'.
  return (
    <Stack.Navigator
      initialRouteName={isAuthenticated ? 'MainScreen' : 'LoginWithPin'}
      layout={({ state, children }) => (
        <AccessCodeGate state={state}>
          {children}
          {!isAuthenticated && <HomeRehearsal />}
        </AccessCodeGate>
      )}
      screenOptions={useStackOptions()}
    >
      <Stack.Screen getComponent={() => LoginWithPin} name="LoginWithPin" />
      <Stack.Screen
        getComponent={() => LoginWithPassword}
        name="LoginWithPassword"
        options={still}
      />
      <Stack.Screen
        getComponent={() => SetPin}
        initialParams={{ navigator: 'main' }}
        name="SetPin"
        options={still}
      />
      <Stack.Screen getComponent={() => LoginWithBiometry} name="LoginWithBiometry" />
      <Stack.Screen getComponent={() => ConfirmationCode} name="ConfirmationCode" />
      <Stack.Screen getComponent={() => NumberBlockedScreen} name="NumberBlocked" />
      <Stack.Screen
        getComponent={() => SetPassword}
        name="SetPassword"
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen
        getComponent={() => TooManyLoginAttemptsScreen}
        name="TooManyLoginAttemptsScreen"
      />
      <Stack.Screen getComponent={() => BottomTabNavigator} name="MainScreen" options={still} />
      <Stack.Screen getComponent={() => SalesHistoryScreen} name="SalesHistory" />
      <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
      <Stack.Screen
        getComponent={() => VersionChangesScreen}
        name="VersionChanges"
        options={still}
      />
    </Stack.Navigator>
  );
}
