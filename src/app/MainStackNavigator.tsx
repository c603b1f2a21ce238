/*
 * Lays out the seller's screens as one native stack, from the sign-in steps to the tabs, and wraps
 * them in the access-code gate, which is handed the stack's state. The stored sign-in flag picks
 * the first route at mount; after that, navigation moves between the routes. While the stack is
 * mounted, screenshots are passed on to be logged.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { logUserDidScreenshot } from '@/api/device/screenshotReport';
import { AccessCodeGate } from '@/app/navigation/accessCodeGate';
import { useAppSelector } from '@/app/store/store';
import { screenshots } from '@/platform/screenshots';
import { SalesHistoryScreen } from '@/screens/home/SalesHistoryScreen';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { ConfirmationCode } from '@/screens/sign-in/ConfirmationCode';
import { LoginWithBiometry } from '@/screens/sign-in/LoginWithBiometry';
import { LoginWithPassword } from '@/screens/sign-in/LoginWithPassword';
import { LoginWithPin } from '@/screens/sign-in/LoginWithPin';
import { NumberBlocked } from '@/screens/sign-in/NumberBlocked';
import { SetPassword } from '@/screens/sign-in/SetPassword';
import { SetPin } from '@/screens/sign-in/SetPin';
import { TooManyLoginAttemptsScreen } from '@/screens/sign-in/TooManyLoginAttemptsScreen';
import { BottomTabNavigator } from './BottomTabNavigator';
import { VersionChangesScreen } from './VersionChangesScreen';

/**
 * Created once at module level: made inside the component, it would give new component types on
 * each render and remount the screens.
 */
const Stack = createNativeStackNavigator();

/**
 * The const assertion keeps the literal none, which the type of the animation option needs; a
 * plain string would be rejected.
 */
const still = { animation: 'none' } as const;

/** The seller's side of the app: the access code first, then the tabs with all the daily work. */
export function MainStackNavigator() {
  // Subscribes once per mount, and what onTaken returns becomes the effect's cleanup.
  useEffect(() => screenshots.onTaken(logUserDidScreenshot), []);
  // Who has just registered on this phone is at work already; every later start asks for the code.
  const isAuthenticated = useAppSelector(({ persist }) => persist.isAuthenticated);

  // The first route is read only when the navigator mounts, so a later change of the flag moves
  // nobody by itself: true starts at MainScreen, which holds the tabs, and false at LoginWithPin.
  // Each getComponent has to give back the same component at every call, as the imported ones are;
  // one created inside it would lose its state on a rerender.
  return (
    <Stack.Navigator
      initialRouteName={isAuthenticated ? 'MainScreen' : 'LoginWithPin'}
      layout={({ state, children }) => <AccessCodeGate state={state}>{children}</AccessCodeGate>}
      screenOptions={{ headerShown: false }}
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
      <Stack.Screen getComponent={() => NumberBlocked} name="NumberBlocked" />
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
