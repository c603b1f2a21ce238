import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { PlainSignInScreen } from './PlainSignInScreen';

const Stack = createNativeStackNavigator();

/** The screens of somebody who is not registered on this phone. */
export const RegistrationStackNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen getComponent={() => PlainSignInScreen} name="Authorization" />
    <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
  </Stack.Navigator>
);
