/*
 * Holds the screens for a dealer's sign-in, registration, password recovery and access code in one
 * stack. No initial route is named, so the stack opens on the first screen declared,
 * DealerAuthorizationScreen, which must stay at the top. Each component is given through
 * getComponent and asked for only when its route is rendered. The options of a single screen are
 * laid over those of useStackOptions: the sign-in and failed registration screens bar the swipe
 * whether or not a popup is open, while the others leave that to the shared options.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { DealerProfileScreenContainer } from '@/screens/dealer/application/DealerProfileScreen';
import {
  DealerAccountAlreadyExistScreenContainer,
  DealerFailedRegistrationScreenContainer,
  DealerNotAvailableRecoveryPasswordScreenContainer,
  DealerPasswordExpiredScreenContainer,
  DealerRegistrationApplicationAcceptedScreenContainer,
  DealerSendRecoveryLetterScreenContainer,
} from '@/screens/dealer/notices/noticeScreens';
import { DealerRecoveryPasswordScreenContainer } from '@/screens/dealer/password/DealerRecoveryPasswordScreen';
import { DealerAuthorizationScreenContainer } from '@/screens/dealer/sign-in/DealerAuthorizationScreen';
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { LoginWithBiometry } from '@/screens/sign-in/access-code/LoginWithBiometry';
import { SetPin } from '@/screens/sign-in/access-code/SetPin';
import { SetPassword } from '@/screens/sign-in/password/SetPassword';
import { DocumentScreen } from '@/screens/sign-in/policy/DocumentScreen';
import { SuccessfulRegistrationScreen } from '@/screens/sign-in/questionnaire/SuccessfulRegistrationScreen';

/**
 * Made once, outside the component: a navigator created during a render would be a new type each
 * time, and React would mount it anew and lose the open route. It has no list of routes as its
 * type, so the compiler does not notice when a name below differs from the one that a caller
 * navigates to. Initial parameters are merged with those of a call: SetPinScreen opened with
 * others still has navigator 'registration', unless the call sets that key itself.
 */
const Stack = createNativeStackNavigator();

/** A notice is drawn only while it is in front, so there is nothing that could slide away. */
const notice = { animation: 'none' } as const;

/** The screens of a dealer who is not registered on this phone. */
export const DealerAuthorizationStackNavigator = () => (
  <Stack.Navigator screenOptions={useStackOptions()}>
    <Stack.Screen
      getComponent={() => DealerAuthorizationScreenContainer}
      name="DealerAuthorizationScreen"
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen
      getComponent={() => SetPin}
      initialParams={{ navigator: 'registration' }}
      name="SetPinScreen"
    />
    <Stack.Screen getComponent={() => LoginWithBiometry} name="LoginWithBiometry" />
    <Stack.Screen getComponent={() => DealerProfileScreenContainer} name="DealerProfileScreen" />
    <Stack.Screen
      getComponent={() => DealerRecoveryPasswordScreenContainer}
      name="DealerRecoveryPasswordScreen"
    />
    <Stack.Screen
      getComponent={() => DealerSendRecoveryLetterScreenContainer}
      name="DealerSendRecoveryLetterScreen"
      options={notice}
    />
    <Stack.Screen
      getComponent={() => DealerNotAvailableRecoveryPasswordScreenContainer}
      name="DealerNotAvailableRecoveryPasswordScreen"
      options={notice}
    />
    <Stack.Screen
      getComponent={() => DealerPasswordExpiredScreenContainer}
      name="DealerPasswordExpiredScreen"
      options={notice}
    />
    <Stack.Screen getComponent={() => DocumentScreen} name="DocumentScreen" />
    <Stack.Screen
      getComponent={() => DealerRegistrationApplicationAcceptedScreenContainer}
      name="DealerRegistrationApplicationAcceptedScreen"
    />
    <Stack.Screen
      getComponent={() => DealerFailedRegistrationScreenContainer}
      name="DealerFailedRegistrationScreen"
      options={{ ...notice, gestureEnabled: false }}
    />
    <Stack.Screen getComponent={() => SetPassword} name="SetPasswordScreen" />
    <Stack.Screen
      getComponent={() => SuccessfulRegistrationScreen}
      name="SuccessfulRegistrationScreen"
    />
    <Stack.Screen
      getComponent={() => DealerAccountAlreadyExistScreenContainer}
      name="DealerAccountAlreadyExistScreen"
      options={notice}
    />
    <Stack.Screen getComponent={() => HardUpdateRequired} name="UpdateRequired" />
  </Stack.Navigator>
);
