import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { UserRole } from '@/app/config/userRole';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';
import { SetPassword } from '@/screens/sign-in/password/SetPassword';
import { SuccessfulRegistrationScreen } from '@/screens/sign-in/questionnaire/SuccessfulRegistrationScreen';

const Stack = createNativeStackNavigator();

function DealerSignInScreen() {
  const dispatch = useAppDispatch();
  return (
    <NotBuiltYetScreen title="Портал дилера">
      <ButtonOneTap
        onPress={() => dispatch(changeUserRoleAction(UserRole.SELLER))}
        title="Войти как продавец"
        type="secondary"
      />
    </NotBuiltYetScreen>
  );
}

/** The dealer's side of the app. */
export const DealerRouter = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={DealerSignInScreen} name="DealerAuthorizationScreen" />
    <Stack.Screen getComponent={() => SetPassword} name="SetPasswordScreen" />
    <Stack.Screen
      getComponent={() => SuccessfulRegistrationScreen}
      name="SuccessfulRegistrationScreen"
    />
    <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
  </Stack.Navigator>
);
