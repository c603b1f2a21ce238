/*
 * Holds the support screen and the personal area opened from it in one stack, which starts on
 * Support because that is declared first.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { PersonalAreaScreen } from '@/screens/profile/settings/PersonalAreaScreen';
import { SupportScreen } from '@/screens/support/SupportScreen';

const Stack = createNativeStackNavigator();

export const SupportStack = () => (
  <Stack.Navigator screenOptions={useStackOptions()}>
    <Stack.Screen getComponent={() => SupportScreen} name="Support" />
    <Stack.Screen getComponent={() => PersonalAreaScreen} name="PersonalAreaScreen" />
  </Stack.Navigator>
);
