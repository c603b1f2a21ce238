import { Image, type ImageSource } from 'expo-image';
import { useEffect, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { appendTokenToRequestHeaders } from '@/api/requestParts';
import { icons } from '../pictures/icons';

interface ProfileIconComponentProps {
  /** The photo's id in the file store. */
  photoUuid?: string;
  /** A picture on the phone, shown in place of the stored one. */
  uri?: string;
  isLoading?: boolean;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

/** A seller's photo; the file store gives it to signed-in sellers only. */
export function ProfileIconComponent({
  photoUuid,
  uri,
  isLoading = false,
  style,
  testID,
}: ProfileIconComponentProps) {
  const [headers, setHeaders] = useState<Record<string, string>>();
  useEffect(() => {
    appendTokenToRequestHeaders().then(setHeaders);
  }, []);

  if (isLoading) return <Image source={icons.DefaultImage} style={style} testID={testID} />;
  let source: ImageSource | undefined;
  if (uri) source = { uri };
  // Without the headers the store would only refuse.
  else if (photoUuid && headers) {
    source = { uri: apiCatalogue.user.getProfilePhoto(photoUuid), headers };
  }
  return <Image source={source} style={style} testID={testID} />;
}
