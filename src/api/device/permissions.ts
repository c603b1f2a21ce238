import { Platform } from 'react-native';
import { otherApps } from '@/platform/otherApps';
import { type PermissionAnswer, permissions } from '@/platform/permissions';

/** Says why a permission is needed, and leads to the place where only the user can give it. */
export const showPermissionAlert = (text: string) =>
  otherApps.alert('Не предоставлены права', text, [
    { text: 'Предоставить', onPress: () => otherApps.openAppSettings() },
    { text: 'Позже', isCancel: true },
  ]);

export async function requestCameraPermission(
  text: string,
  showAlert = true,
): Promise<PermissionAnswer> {
  if (Platform.OS === 'ios') {
    const status = await permissions.checkCamera();
    if (status === 'denied') return permissions.requestCamera();
    if (status === 'blocked' && showAlert) showPermissionAlert(text);
    return status;
  }
  const answer = await permissions.requestCamera();
  if ((answer === 'denied' || answer === 'never_ask_again') && showAlert) showPermissionAlert(text);
  return answer;
}

/** On iOS the system's pickers ask for themselves. */
export async function requestStoragePermission(
  text: string,
): Promise<PermissionAnswer | undefined> {
  if (Platform.OS === 'ios') return undefined;
  const answer = await permissions.requestStorage();
  if (answer === 'never_ask_again') showPermissionAlert(text);
  return answer;
}
