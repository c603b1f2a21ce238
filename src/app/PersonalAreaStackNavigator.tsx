import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { MainScreen } from '@/screens/home/MainScreen';
import { PersonalAreaScreen } from '@/screens/home/PersonalAreaScreen';

const Stack = createNativeStackNavigator();

/** The seller's area: the home screen, and all that is opened from there. */
export const PersonalAreaStackNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={MainScreen} name="MainScreen" />
    <Stack.Screen getComponent={() => PersonalAreaScreen} name="PersonalAreaScreen" />
  </Stack.Navigator>
);
