/*
 * Passes addresses, the settings page and alerts on to React Native.
 */
import { Alert, Linking } from 'react-native';
import type { OtherApps } from './index';

export const otherApps: OtherApps = {
  open: async (address) => {
    await Linking.openURL(address);
  },
  openAppSettings: () => Linking.openSettings(),
  // Without buttons the list stays undefined, and the system shows its own default button.
  alert: (title, text, buttons) =>
    Alert.alert(
      title,
      text,
      buttons?.map(({ text: name, isCancel, onPress }) => ({
        text: name,
        style: isCancel ? 'cancel' : 'default',
        onPress,
      })),
    ),
};
