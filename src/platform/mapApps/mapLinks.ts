import type { Position } from '../location';
import type { MapApp, Trip } from './index';

const latLon = ({ latitude, longitude }: Position) => `${latitude},${longitude}`;
const lonLat = ({ latitude, longitude }: Position) => `${longitude},${latitude}`;
const placeOf = (to: Trip['to']) => (typeof to === 'string' ? encodeURIComponent(to) : latLon(to));

export const yandexMapsAt = (root: string): MapApp => ({
  name: 'Яндекс Карты',
  linkOf: ({ to, from }) =>
    typeof to === 'string'
      ? `${root}?text=${placeOf(to)}`
      : `${root}?rtext=${from ? latLon(from) : ''}~${latLon(to)}`,
});

const yandexNavigator: MapApp = {
  name: 'Яндекс Навигатор',
  linkOf({ to, from }) {
    if (typeof to === 'string') return `yandexnavi://map_search?text=${placeOf(to)}`;
    const start = from ? `&lat_from=${from.latitude}&lon_from=${from.longitude}` : '';
    return `yandexnavi://build_route_on_map?lat_to=${to.latitude}&lon_to=${to.longitude}${start}`;
  },
};

const twoGis: MapApp = {
  name: '2ГИС',
  linkOf({ to, from }) {
    if (typeof to === 'string') return `dgis://2gis.ru/search/${placeOf(to)}`;
    const start = from ? `/from/${lonLat(from)}` : '';
    return `dgis://2gis.ru/routeSearch/rsType/car${start}/to/${lonLat(to)}`;
  },
};

/** Where the app is missing, its link opens in the browser. */
export const googleMaps: MapApp = {
  name: 'Google Карты',
  linkOf: ({ to, from }) =>
    `https://www.google.com/maps/dir/?api=1&destination=${placeOf(to)}${from ? `&origin=${latLon(from)}` : ''}`,
};

const appleMaps: MapApp = {
  name: 'Apple Карты',
  linkOf: ({ to, from }) => `maps://?daddr=${placeOf(to)}${from ? `&saddr=${latLon(from)}` : ''}`,
};

/** An app with a scheme is offered only where a link of that scheme can be opened. */
export const MAP_APPS: (MapApp & { scheme?: string; onlyOn?: 'ios' })[] = [
  { ...yandexMapsAt('yandexmaps://maps.yandex.ru/'), scheme: 'yandexmaps' },
  { ...yandexNavigator, scheme: 'yandexnavi' },
  { ...twoGis, scheme: 'dgis' },
  // On Android any app may answer to so plain a scheme.
  { ...appleMaps, scheme: 'maps', onlyOn: 'ios' },
  googleMaps,
];
