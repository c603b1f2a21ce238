/*
 * Decides by the block flags in the user state whether the main stack or a stack of notices is
 * mounted, and tells of an outlet that is not valid in a popup over the main stack. The popup is
 * driven through the store: an effect puts it there or takes it away as canRegisterUser changes,
 * and its own buttons take it away too. While a block flag is set the main stack is not mounted at
 * all, so it starts anew once the flag is gone.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useEffect } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES, POPUP_TYPES } from '@/app/config/popupNames';
import { navigate } from '@/app/navigation/navigationService';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { isAccessCodeDue } from '@/app/store/lock';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { PopupFullScreen } from '@/components/popups/PopupFullScreen';
import { testId } from '@/components/testId';
import { NumberBlockedScreen } from '@/screens/sign-in/blocked/NumberBlockedScreen';
import { MainStackNavigator } from './MainStackNavigator';

const Stack = createNativeStackNavigator();

/**
 * A navigator without any screen throws, so this may be mounted only while at least one of the two
 * flags is set, as the gate sees to. With both set, BlockedAppScreen is declared first and is the
 * one that opens. Both routes draw the same component, which gets the cause as its type parameter.
 */
function BlockedUserStack() {
  const isBlocked = useAppSelector(({ user }) => user.blockedUser);
  const isBlockedInOutlet = useAppSelector(({ user }) => user.blockedInCurrentOutletUser);
  return (
    <Stack.Navigator screenOptions={useStackOptions()}>
      {isBlocked && (
        <Stack.Screen
          getComponent={() => NumberBlockedScreen}
          initialParams={{ type: 'blocked' }}
          name="BlockedAppScreen"
        />
      )}
      {isBlockedInOutlet && (
        <Stack.Screen
          getComponent={() => NumberBlockedScreen}
          initialParams={{ type: 'noDealer' }}
          name="BlockedInCurrentOutletAppScreen"
        />
      )}
    </Stack.Navigator>
  );
}

/** Tells a seller that the outlet in the profile is not valid. */
function InvalidOutletPopup({ testID }: { testID: string }) {
  const dispatch = useAppDispatch();
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  return (
    <PopupFullScreen
      fullScreenTwoButtonsMode={{
        headerText: 'Торговая точка недействительна',
        mainText: `Торговой точки ${outletCode ?? ''} не существует, или ты в ней не зарегистрирован. Измени торговую точку или продолжай использовать приложение без функций обслуживания клиентов.`,
        containerStyle: { paddingTop: 130 },
        primaryButton: {
          text: 'Изменить торговую точку',
          onPress: () => {
            navigate('PersonalAreaScreen');
            dispatch(hidePopupAction());
          },
        },
        secondaryButton: {
          text: 'Продолжить без обслуживания',
          // Closing the popup leaves canRegisterUser false. The effect in the gate runs only when
          // that flag changes, so the popup stays closed until the flag turns false anew or the
          // gate is mounted again.
          onPress: () => {
            dispatch(hidePopupAction());
            trackEvent('Profile', 'continue_store_name_withoutSetting');
          },
        },
      }}
      image={icons.SettingsIcon}
      name={POPUP_NAMES.BLOCKED_OUTLET}
      testID={testID}
    />
  );
}

interface BlockedUserGateProps {
  testID: string;
  children: ReactNode;
}

/** Shows a blocked seller why, in place of the main stack. */
export function BlockedUserGate({ testID, children }: BlockedUserGateProps) {
  const dispatch = useAppDispatch();
  const canRegisterUser = useAppSelector(({ user }) => user.canRegisterUser);
  const isBlocked = useAppSelector(
    ({ user }) => user.blockedUser || user.blockedInCurrentOutletUser,
  );
  const isCodeDue = useAppSelector(isAccessCodeDue);

  // Runs on mount as well, and even while the access code is due: the popup is then already in the
  // store, and is drawn below once isCodeDue turns false.
  useEffect(() => {
    dispatch(
      canRegisterUser
        ? hidePopupAction()
        : showPopupAction({ name: POPUP_NAMES.BLOCKED_OUTLET, type: POPUP_TYPES.FULLSCREEN }),
    );
  }, [canRegisterUser, dispatch]);

  // Has to stay below all hooks, since React needs the same ones on every render.
  if (isBlocked) return <BlockedUserStack />;
  return (
    <>
      {children}
      {/* It would cover the access-code screen, and its buttons lead past that. */}
      {!isCodeDue && <InvalidOutletPopup testID={testId(testID, 'PopupFullScreen')} />}
    </>
  );
}

/**
 * The navigator is only described here; it mounts when the gate renders its children.
 */
export const GuardedMainStack = ({ testID }: { testID: string }) => (
  <BlockedUserGate testID={testID}>
    <MainStackNavigator />
  </BlockedUserGate>
);
