/*
 * Turns the file ids of a task into previews. Repeated ids are dropped first, since the id is also
 * the React key, and then each Attachment looks up its own file, so a slow or failed lookup does
 * not hold back the others.
 */
import { StyleSheet, View } from 'react-native';
import { dealerFilesApi } from '@/api/groups/dealerFilesApi';
import { SOURCES } from '@/api/requestParts';
import { FilePreview } from '@/screens/news/shared/FilePreview';
import { useLookUp } from '../../look-ups/useLookUp';

/** The files of a task, each as soon as it is known; one that is not stays away. */
export function TaskAttachments({
  attachmentUuidCollection,
}: {
  attachmentUuidCollection: string[];
}) {
  // An empty view would still take up the top margin of 20.
  if (attachmentUuidCollection.length === 0) return null;
  return (
    <View style={styles.files}>
      {[...new Set(attachmentUuidCollection)].map((fileId) => (
        <Attachment fileId={fileId} key={fileId} />
      ))}
    </View>
  );
}

function Attachment({ fileId }: { fileId: string }) {
  const { value: file } = useLookUp(`file ${fileId}`, () =>
    dealerFilesApi.fetchFullFileInfo(SOURCES.TASK, fileId),
  );
  return file && <FilePreview {...file} isDealerApi source={SOURCES.TASK} />;
}

const styles = StyleSheet.create({ files: { marginTop: 20 } });
