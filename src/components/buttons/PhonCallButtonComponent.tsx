import { Image, Pressable } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '../pictures/icons';

interface PhonCallButtonComponentProps {
  /** The area of the app for which the press is counted. */
  screenName: string;
  /** Black, for a light header. */
  invertedColor?: boolean;
  testID?: string;
}

/** Opens the ways to reach support, on screens that mount that popup. */
export function PhonCallButtonComponent({
  screenName,
  invertedColor = false,
  testID,
}: PhonCallButtonComponentProps) {
  const dispatch = useAppDispatch();
  return (
    <Pressable
      accessibilityLabel="Позвонить в поддержку"
      accessibilityRole="button"
      hitSlop={12}
      onPress={() => {
        trackEvent(screenName, 'phone_tap');
        dispatch(showPopupAction({ name: POPUP_NAMES.SUPPORT }));
      }}
      testID={testID}
    >
      <Image source={invertedColor ? icons.PhoneBlackIcon : icons.PhoneWhiteIcon} />
    </Pressable>
  );
}
