import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStillStackOptions } from '@/app/navigation/stackOptions';
import { useAppSelector } from '@/app/store/store';
import { WfmAuthScreen } from './sign-in/WfmAuthScreen';
import { WfmMainScreen } from './WfmMainScreen';

const Stack = createNativeStackNavigator();

/**
 * The tab of the work shifts. It holds the one screen that fits the session: nothing has to navigate,
 * so no other tab is disturbed, and no way leads back to the cards of a session that has ended.
 */
export function WfmStackNavigator() {
  const isSignedIn = useAppSelector(({ persist }) => persist.isWfmAuthenticated);
  return (
    <Stack.Navigator screenOptions={useStillStackOptions()}>
      {isSignedIn ? (
        <Stack.Screen getComponent={() => WfmMainScreen} name="WfmMainScreen" />
      ) : (
        <Stack.Screen getComponent={() => WfmAuthScreen} name="WfmAuthScreen" />
      )}
    </Stack.Navigator>
  );
}
