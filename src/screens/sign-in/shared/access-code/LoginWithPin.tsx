import { StackActions, useNavigation } from '@react-navigation/native';
import { enablePushService } from '@/api/pushMessages';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { signInAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { ButtonOneTap } from '@/components/ButtonOneTap';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

/** Holds the place of the access code: the button does what a right code will do. */
export const LoginWithPin = withExitOnBack(function LoginWithPin() {
  const navigation = useNavigation();
  const goOn = () => {
    if (store.getState().app.pinReenterNeeded) {
      store.dispatch(togglePinReenterAction(false));
      return;
    }
    store.dispatch(signInAction());
    // Back to the tabs where they lie below: who left with the back key finds them as they were.
    navigation.dispatch(StackActions.popTo('MainScreen'));
    enablePushService();
  };
  return (
    <NotBuiltYetScreen title="Код доступа">
      <ButtonOneTap onPress={goOn} title="Продолжить без кода" />
    </NotBuiltYetScreen>
  );
});
