/*
 * Gathers the screens for entering, registering and setting or recovering a password, each outcome
 * with a route of its own, in one native stack. No initialRouteName is given, so the order of the
 * children counts: QivStart is declared first and is where the stack opens. The other routes are
 * reached by name, and their components are asked for only when they are drawn.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { DocumentScreen } from '@/screens/sign-in/policy/DocumentScreen';
import { QivMainScreen } from '@/screens/training-portal/home/QivMainScreen';
import { QivPasswordRecoveryScreen } from '@/screens/training-portal/password/QivPasswordRecoveryScreen';
import { QivSetPasswordScreen } from '@/screens/training-portal/password/QivSetPasswordScreen';
import { QivStartScreen } from '@/screens/training-portal/QivStartScreen';
import { QivRegisterScreen } from '@/screens/training-portal/registration/QivRegisterScreen';
import {
  QivPasswordRecoveryResultScreeen,
  QivRegistrationResultScreen,
  QivSetPasswordResultScreen,
} from '@/screens/training-portal/resultScreens';

const Stack = createNativeStackNavigator();

/**
 * Given to QivStart and QivMain alone, so passing between them shows no slide, while the others
 * keep the motion from useStackOptions.
 */
const still = { animation: 'none' } as const;

/** The tab of the training portal. */
export const QivStack = () => (
  <Stack.Navigator screenOptions={useStackOptions()}>
    <Stack.Screen getComponent={() => QivStartScreen} name="QivStart" options={still} />
    <Stack.Screen getComponent={() => QivMainScreen} name="QivMain" options={still} />
    <Stack.Screen getComponent={() => QivRegisterScreen} name="QivRegister" />
    <Stack.Screen getComponent={() => DocumentScreen} name="Document" />
    <Stack.Screen getComponent={() => QivRegistrationResultScreen} name="QivRegistrationResult" />
    <Stack.Screen getComponent={() => QivPasswordRecoveryScreen} name="QivPasswordRecovery" />
    <Stack.Screen
      getComponent={() => QivPasswordRecoveryResultScreeen}
      name="QivPasswordRecoveryResult"
    />
    <Stack.Screen getComponent={() => QivSetPasswordScreen} name="QivSetPasswordScreen" />
    <Stack.Screen
      getComponent={() => QivSetPasswordResultScreen}
      name="QivSetPasswordResultScreen"
    />
  </Stack.Navigator>
);
