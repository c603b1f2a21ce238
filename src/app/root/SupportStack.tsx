import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { PersonalAreaScreen } from '@/screens/profile/settings/PersonalAreaScreen';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

const Stack = createNativeStackNavigator();

const SupportScreen = () => <NotBuiltYetScreen title="Поддержка" />;

export const SupportStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={SupportScreen} name="Support" />
    <Stack.Screen getComponent={() => PersonalAreaScreen} name="PersonalAreaScreen" />
  </Stack.Navigator>
);
