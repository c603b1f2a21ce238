import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

const Stack = createNativeStackNavigator();

const Later = () => <NotBuiltYetScreen />;

export const NewsStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={Later} name="NewsMain" />
    <Stack.Screen component={Later} name="NewsSearchByTag" />
    <Stack.Screen component={Later} name="FilterScreen" />
    <Stack.Screen component={Later} name="NewsDetails" />
  </Stack.Navigator>
);
