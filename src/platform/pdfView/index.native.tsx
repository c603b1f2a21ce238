/*
 * Shows a fetched PDF from a file in the cache, which the hook has written on arrival and deleted
 * afterwards.
 */
import { randomUUID } from 'expo-crypto';
import { File } from 'expo-file-system';
import { StyleSheet } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';
import { passingFile } from '../shared/ownFolders';
import type { PdfViewProps } from './index';
import { useFetchedFile } from './useFetchedFile';

/**
 * Made once, outside the component: the hook's effect depends on this object, and a new one at
 * each render would start the download again.
 */
const inCache = {
  keep(content: Uint8Array) {
    // A random name keeps two views from sharing a file.
    const file = passingFile(`${randomUUID()}.pdf`);
    file.create();
    file.write(content);
    return file.uri;
  },
  forget(uri: string) {
    const file = new File(uri);
    // The system empties the cache when it likes.
    if (file.exists) file.delete();
  },
};

export function PdfView(props: PdfViewProps) {
  const uri = useFetchedFile(props, inCache);
  return (
    uri && (
      <PdfRendererView
        onError={() => props.onError(new Error('The file cannot be drawn'))}
        source={uri}
        style={styles.view}
      />
    )
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
