import type { MapApp } from './index';
import { googleMaps, yandexMapsAt } from './mapLinks';

/** In a browser the maps' own sites stand in for their apps. */
export const installedMapApps = async (): Promise<MapApp[]> => [
  yandexMapsAt('https://yandex.ru/maps/'),
  googleMaps,
];
