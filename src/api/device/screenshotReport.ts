/*
 * Names the screen on top of the navigation and reports it with the phone's position, unless that
 * screen is exempt.
 */
import {
  getRootState,
  screensWithoutScreenshotDetection,
} from '@/app/navigation/navigationService';
import { log } from '@/platform/log';
import { apiCatalogue } from '../apiCatalogue';
import { getLocation } from './location';

/** Reports to the back end that the screen now shown was photographed. */
export async function logUserDidScreenshot() {
  const screenName = getRootState()?.routes.at(-1)?.name ?? '';
  if (screensWithoutScreenshotDetection.includes(screenName)) {
    log.info('Screenshot detection is off for current screen');
    return;
  }
  // Only the position is awaited. The sending goes on by itself, and its failure ends in the log.
  apiCatalogue.user
    .sendEventToBackend({
      eventType: 'SCREENSHOT',
      geolocation: await getLocation(),
      addInformationField: screenName,
    })
    .catch(() => log.warn('The screenshot was not reported'));
}
