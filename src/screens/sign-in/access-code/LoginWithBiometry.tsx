/*
 * Shows the offer and ends the sign-in whichever way the user answers. On mounting, the sensor is
 * asked only for its kind, which picks the icon, the title and the event names. "Включить" then
 * asks it for a real test, and both ways out meet in `leave`. `isLeft` is shared by them so that
 * the sign-in is finished once.
 */
import { useEffect, useRef, useState } from 'react';
import { getUserData } from '@/api/device/userData';
import { trackEvent } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { useBiometryAction as chooseBiometry } from '@/app/store/persistSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { askSensor } from '../shared/access-code/sensor';
import { finishSignIn } from './finishRegistration';

/** Offers finger or face in place of the access code that has just been set. */
export const LoginWithBiometry = withExitOnBack(function LoginWithBiometry() {
  const dispatch = useAppDispatch();
  const isDealer = useAppSelector(({ persist }) => persist.userRole === UserRole.DEALER);
  /** Not known for a moment, in which neither text would be right. */
  const [isFace, setFace] = useState<boolean>();
  // A ref, because `enable` may still be waiting for the sensor when skip is pressed and must see
  // the new value afterwards.
  const isLeft = useRef(false);

  useEffect(() => {
    // Any type other than 'FaceID' is treated as a fingerprint.
    askSensor().then(({ biometryTypes }) => setFace(biometryTypes === 'FaceID'));
  }, []);

  // The flag goes up first, so that later presses are already stopped. Roles other than dealer,
  // couriers included, report the seller's event.
  const leave = (sellerEvent: string, dealerEvent: string) => {
    isLeft.current = true;
    finishSignIn();
    trackEvent('Auth', isDealer ? dealerEvent : sellerEvent);
  };
  const enable = async () => {
    const { successTest } = await askSensor(true);
    // Whoever has skipped meanwhile wants no biometry.
    if (isLeft.current) return;
    // A failed test still ends the sign-in, only without biometry. The choice is dispatched before
    // `leave`, so it is in the store when `finishSignIn` runs.
    if (successTest) dispatch(chooseBiometry(true));
    leave(
      isFace ? 'enable_facia_recognition_login' : 'enable_setting_fingerprintLogin',
      'dealer_enable_biometry',
    );
  };
  const skip = () => {
    // Both "Пропустить" and the button on the right of the header come here, so a second press
    // must not finish the sign-in again.
    if (isLeft.current) return;
    leave(
      isFace ? 'skip_facia_recognition_login' : 'skip_setting_fingerprintLogin',
      'dealer_skip_biometry',
    );
    if (!isDealer) getUserData();
  };

  const offers = {
    face: {
      icon: icons.FaceIdColouredIcon,
      title: `${isDealer ? 'Входите' : 'Входи'} в приложение с помощью сканера лица`,
    },
    finger: {
      icon: icons.FingerprintColouredIcon,
      title: `${isDealer ? 'Настройте' : 'Настрой'} вход в приложение по отпечатку пальца, чтобы не вводить код доступа.`,
    },
  };

  // While the kind is unknown, `false` is spread, which adds neither icon nor title; the buttons
  // work already.
  return (
    <FullScreenInfo
      {...(isFace !== undefined && offers[isFace ? 'face' : 'finger'])}
      buttons={[
        { buttonTitle: 'Включить', onPress: enable },
        { buttonTitle: 'Пропустить', buttonType: 'secondary', onPress: skip },
      ]}
      screenWrapper={{
        headerTitle: '',
        hideBackButton: true,
        isShowRightButton: true,
        rightButtonAction: skip,
      }}
      testID="LoginWithBiometry"
    />
  );
});
