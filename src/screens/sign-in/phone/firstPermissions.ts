import { Platform } from 'react-native';
import { getPermission } from '@/api/device/location';
import { locationService } from '@/platform/location';
import { log } from '@/platform/log';
import { permissions } from '@/platform/permissions';

/** Asks for what the app will need; each screen that needs it looks for the answer itself. */
export async function askForPermissions() {
  try {
    const isLocationGranted = await getPermission();
    if (Platform.OS !== 'ios') await permissions.requestStorage();
    if (!isLocationGranted) await locationService.request('fine');
  } catch (error) {
    log.warn('A permission could not be asked for', error);
  }
}
