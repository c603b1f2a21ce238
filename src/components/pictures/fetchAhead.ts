import { Image, type ImageSourcePropType } from 'react-native';
import { log } from '@/platform/log';

/** A browser fetches a picture when it is first drawn. Phones carry theirs, and know them by a number. */
export function fetchAhead(picture: ImageSourcePropType) {
  const uri = typeof picture === 'object' && 'uri' in picture && picture.uri;
  if (uri) Image.prefetch(uri).catch(() => log.warn('A picture is not fetched ahead'));
}
