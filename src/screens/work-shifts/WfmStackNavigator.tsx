import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

const Stack = createNativeStackNavigator();

const Later = () => <NotBuiltYetScreen />;

export const WfmStackNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={Later} name="WfmAuthScreen" />
    <Stack.Screen component={Later} name="WfmMainScreen" />
  </Stack.Navigator>
);
