import { Platform } from 'react-native';
import { type Accuracy, locationService, type Position } from '@/platform/location';
import { showPermissionAlert } from './permissions';

export const GEOLOCATION_PERMISSION_TEXT =
  'Разреши приложению доступ к геолокации, чтобы определить доступность функций приложения для твоего местоположения.';

/** A report must not wait for a phone that searches for its position. */
const LONGEST_WAIT = 100;

/** Whether the app may know where the phone is. */
export const getPermission = (accuracy: Accuracy = 'coarse') => locationService.isGranted(accuracy);

async function askForPermission() {
  const answer = await locationService.request('fine');
  // On Android a refusal is asked about once more.
  return answer === 'denied' && Platform.OS !== 'ios' ? locationService.request('fine') : answer;
}

/** Where the phone is; none when the user doesn't allow it. */
export async function getGeolocation(): Promise<Position | null> {
  const answer = (await getPermission('fine')) ? 'granted' : await askForPermission();
  if (answer === 'granted') return locationService.latestPosition();
  if (answer === 'never_ask_again' || Platform.OS === 'ios') {
    showPermissionAlert(GEOLOCATION_PERMISSION_TEXT);
  }
  return null;
}

/** The position as a text, or no text when it is not known at once. */
export async function getLocation(): Promise<string> {
  if (!(await getPermission())) return '';
  const position = await Promise.race([
    locationService.latestPosition({ isUnnoticed: true }),
    new Promise<null>((resolve) => setTimeout(resolve, LONGEST_WAIT, null)),
  ]);
  return position ? `${position.latitude}, ${position.longitude}` : '';
}
