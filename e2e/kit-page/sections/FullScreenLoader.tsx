/*
 * Shows the full-screen loader with the address check hint, inside a navigator of its own. On
 * mount the route switches the hint on in the store, and the button then starts the loading state
 * there; the loader is given neither as a prop.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { showVsmHintAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { FullScreenLoader } from '@/components/progress/FullScreenLoader';
import { VSMCheckAddressHint } from '@/screens/partner-broadband/popups/VSMCheckAddressHint';
import { State, States } from '../States';

const Stack = createNativeStackNavigator<Record<string, undefined>>();

/** The one route on which the loader offers to cancel the partner's address check. */
function VsmClientAddress() {
  const dispatch = useAppDispatch();
  // Runs after the first render and not on every one, because `dispatch` keeps its identity.
  useEffect(() => {
    dispatch(showVsmHintAction(true));
  }, [dispatch]);
  return (
    <>
      <States>
        <State name="Loader">
          <Button onPress={() => dispatch(toggleAppLoadingAction(true))} title="Load" />
        </State>
      </States>
      <FullScreenLoader addressCheckHint={<VSMCheckAddressHint />} />
    </>
  );
}

/**
 * The navigator is there to give the loader a current route. The route's name has to stay
 * `VsmClientAddress`, since the offer to cancel is tied to it.
 */
export default function FullScreenLoaderSection() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen component={VsmClientAddress} name="VsmClientAddress" />
    </Stack.Navigator>
  );
}
