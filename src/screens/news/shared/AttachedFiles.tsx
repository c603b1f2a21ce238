import { StyleSheet, View } from 'react-native';
import type { SOURCES } from '@/api/requestParts';
import { useLoaded } from '@/api/useLoaded';
import type { StoredFileInfo } from '../model/articles';
import { FilePreview } from './FilePreview';

interface FileKind {
  load: (id: string) => Promise<StoredFileInfo>;
  isDealerApi: boolean;
  source: (typeof SOURCES)[keyof typeof SOURCES];
}

/** The files of an article or a task, each as soon as it is known; one that is not stays away. */
export function AttachedFiles({ ids, ...kind }: FileKind & { ids: string[] }) {
  if (ids.length === 0) return null;
  return (
    <View style={styles.files}>
      {[...new Set(ids)].map((id) => (
        <AttachedFile id={id} key={id} {...kind} />
      ))}
    </View>
  );
}

function AttachedFile({ id, load, ...kind }: FileKind & { id: string }) {
  const file = useLoaded(id, load, 'An attached file is not known').value;
  return file && <FilePreview {...file} {...kind} />;
}

const styles = StyleSheet.create({ files: { marginTop: 20 } });
