/*
 * Shows an attached file as a row with its name and size, and fetches it when pressed. One flag
 * carries the state: while it is set, the row takes no presses and the loader lies over it.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { downloadFile } from '@/api/device/storedFiles';
import type { SOURCES } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { log } from '@/platform/log';
import type { StoredFileInfo } from '../model/articles';

interface FilePreviewProps extends StoredFileInfo {
  isDealerApi?: boolean;
  /**
   * Required here, though optional in the file's own data. AttachedFile spreads its value after
   * the file's, so the caller's source wins.
   */
  source: (typeof SOURCES)[keyof typeof SOURCES];
  testID?: string;
}

/** An attached file, which a press downloads and opens. */
export function FilePreview({
  fileUuid,
  filename,
  fileExtension,
  fileMimeType,
  size,
  isDealerApi = false,
  source,
  testID,
}: FilePreviewProps) {
  const [isDownloading, setDownloading] = useState(false);
  // The catch stands before the reset, so the flag is cleared after a failure too; otherwise the
  // row would stay disabled. A failure is only logged, and the row can be pressed again.
  const download = async () => {
    setDownloading(true);
    await downloadFile(fileUuid, filename, fileExtension, fileMimeType, isDealerApi, source).catch(
      (error) => log.warn('An attached file did not arrive', error),
    );
    setDownloading(false);
  };

  // Bytes are divided twice by 1024: 1572864 shows as 1.50. A size that was not given has been
  // read as 0 and shows as 0.00.
  return (
    <View style={styles.place} testID={testID}>
      <Pressable
        accessibilityRole="button"
        disabled={isDownloading}
        onPress={download}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Image source={icons.FileIcon} />
        <View style={styles.texts}>
          <TextStyled>{filename}</TextStyled>
          <TextStyled style={styles.facts}>
            {`${(size / 1024 / 1024).toFixed(2)} Мб ${filename}.${fileExtension}`}
          </TextStyled>
        </View>
      </Pressable>
      {/* Over the row, so that nothing below it moves. */}
      <Loader containerStyle={StyleSheet.absoluteFill} showLoader={isDownloading} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 9, minHeight: 44 },
  pressed: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  facts: { color: colors.gray, fontSize: 12 },
});
