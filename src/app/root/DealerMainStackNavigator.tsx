import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AccessCodeGate } from '@/app/navigation/accessCodeGate';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { useAppSelector } from '@/app/store/store';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { LoginWithPin } from '@/screens/sign-in/access-code/LoginWithPin';
import { DealerTabNavigator } from './DealerTabNavigator';

const Stack = createNativeStackNavigator();

/** The portal of a registered dealer: the access code first, then the tabs. */
export function DealerMainStackNavigator() {
  // Who has just set the code is at work already; every later start asks for it.
  const isAuthenticated = useAppSelector(({ persist }) => persist.isAuthenticated);
  return (
    <Stack.Navigator
      initialRouteName={isAuthenticated ? 'DealerMainScreen' : 'LoginWithPin'}
      layout={({ state, children }) => (
        <AccessCodeGate isDealer state={state}>
          {children}
        </AccessCodeGate>
      )}
      screenOptions={useStackOptions()}
    >
      <Stack.Screen getComponent={() => LoginWithPin} name="LoginWithPin" />
      <Stack.Screen
        getComponent={() => DealerTabNavigator}
        name="DealerMainScreen"
        options={{ animation: 'none' }}
      />
      <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
    </Stack.Navigator>
  );
}
