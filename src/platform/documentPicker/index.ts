import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from '../pickedFile';

/** Lets the user choose a file of any kind, which is then a copy of the app's own; or none. */
export async function pickDocument(): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({ copyToCacheDirectory: true, base64: false });
  const [asset] = assets ?? [];
  return asset && { uri: asset.uri, name: asset.name, type: asset.mimeType || UNKNOWN };
}

const UNKNOWN = 'application/octet-stream';
