/*
 * Sets up a native stack without headers in which the routes QivStart, QivMain and
 * QivSetPasswordScreen each show the same NotBuiltYetScreen, wrapped by Later.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

const Stack = createNativeStackNavigator();

const Later = () => <NotBuiltYetScreen />;

export const QivStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={Later} name="QivStart" />
    <Stack.Screen component={Later} name="QivMain" />
    <Stack.Screen component={Later} name="QivSetPasswordScreen" />
  </Stack.Navigator>
);
