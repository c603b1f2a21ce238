import { Linking, Platform } from 'react-native';
import type { MapApp, Trip } from './index';
import { MAP_APPS } from './mapLinks';

/** Android matches a link's host too, so the question is asked with a whole one. */
const ANY_TRIP: Trip = { to: { latitude: 0, longitude: 0 } };

export async function installedMapApps(): Promise<MapApp[]> {
  const apps = MAP_APPS.filter(({ onlyOn }) => !onlyOn || onlyOn === Platform.OS);
  const found = await Promise.all(
    apps.map(
      ({ scheme, linkOf }) => !scheme || Linking.canOpenURL(linkOf(ANY_TRIP)).catch(() => false),
    ),
  );
  return apps.filter((_, place) => found[place]);
}
