/*
 * Collects a text and at most one file and hands them over as the next message. The text lives
 * here, while the file belongs to the parent, which gets the requests to remove it and to send it.
 * A press on the send button first waits for prepareSend; only on true is the sent text taken out
 * of the field and onSend called. On false both text and file stay for another try.
 */
import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSingleStep } from '@/api/singleStep';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { ScalableImage } from '@/components/pictures/ScalableImage';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts, LARGEST_TYPE } from '@/components/theme/fonts';
import { type ChatFile, isPicture } from '../model/messages';

interface ComposerProps {
  file?: ChatFile;
  deleteAttach: () => void;
  /** Until it says yes, all stays where it is. */
  prepareSend: () => Promise<boolean>;
  /**
   * The text is empty when only a file is sent. The file is not dropped here afterwards, as it is
   * the parent's.
   */
  onSend: (text: string, file?: ChatFile) => void;
  testID: string;
}

/** Where the next message is put together. It holds the text, so that typing redraws no message. */
export function Composer({ file, deleteAttach, prepareSend, onSend, testID }: ComposerProps) {
  const dispatch = useAppDispatch();
  const step = useSingleStep();
  const [text, setText] = useState('');
  // Only swaps the send icon for a spinner; the button is not disabled by it, and repeated presses
  // end up in step.run.
  const [isPreparing, setPreparing] = useState(false);
  // With the keyboard up a small phone has little more than this left.
  const maxHeight = Math.min(200, useWindowDimensions().height / 5);

  // Text and file are those of the moment of the press, whatever changes during the wait. Pressed
  // at "Hi" and typed on to "Hi there", it sends "Hi" and leaves " there" in the field. If the
  // beginning was edited meanwhile, the whole field stays.
  const send = () => {
    trackEvent('Support', 'send_message');
    // A text of nothing but spaces counts as empty and can go only along with a file; any other
    // text keeps its outer spaces. The raw text is what gets cut from the field later, so such
    // spaces vanish too.
    const words = text.trim() === '' ? '' : text;
    if (!words && !file) return;
    step.run(async () => {
      // With poor reception the chat may take half a minute to start.
      setPreparing(true);
      const isReady = await prepareSend();
      setPreparing(false);
      if (!isReady) return;
      // What was typed while the chat started belongs to the next message.
      setText((typed) => (typed.startsWith(text) ? typed.slice(text.length) : typed));
      onSend(words, file);
    });
  };

  // The attach button is there only while no file is chosen, which keeps it to one file per
  // message. The field grows with its text up to maxHeight: a window 640 high allows 128, and from
  // 1000 upwards it is 200.
  return (
    <View testID={testID}>
      {file && <Attachment file={file} onDelete={deleteAttach} />}
      <View style={styles.row}>
        {!file && (
          <ButtonOneTap
            accessibilityLabel="Приложить файл"
            buttonStyle={styles.button}
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.ATTACH_FILES }))}
            testID={testId(testID, 'Attach')}
          >
            <Image source={icons.AddIcon} />
          </ButtonOneTap>
        )}
        <TextInput
          accessibilityLabel="Сообщение"
          maxFontSizeMultiplier={LARGEST_TYPE}
          multiline
          onChangeText={setText}
          placeholder="Сообщение"
          placeholderTextColor={colors.lightGray}
          style={[styles.input, file && styles.withoutButton, { maxHeight }]}
          testID={testId(testID, 'TextInput')}
          value={text}
        />
        <ButtonOneTap
          accessibilityLabel="Отправить"
          buttonStyle={styles.button}
          onPress={send}
          testID={testId(testID, 'Send')}
        >
          {isPreparing ? (
            <ActivityIndicator color={colors.black} />
          ) : (
            <Image source={icons.EnterIcon} />
          )}
        </ButtonOneTap>
      </View>
    </View>
  );
}

/**
 * A picture is shown as a preview from its address, any other file as an icon with its name on at
 * most two lines.
 */
const Attachment = ({ file, onDelete }: { file: ChatFile; onDelete: () => void }) => (
  <View style={styles.attachment}>
    <Pressable
      accessibilityLabel="Убрать файл"
      accessibilityRole="button"
      onPress={onDelete}
      style={styles.button}
    >
      <Image source={icons.CloseBlackIcon} />
    </Pressable>
    {isPicture(file) ? (
      <ScalableImage
        height={100}
        loadingImageStyle={styles.placeholder}
        source={file.url}
        style={styles.preview}
        width={100}
      />
    ) : (
      <>
        <Image source={icons.FileIcon} />
        <TextStyled numberOfLines={2} style={styles.name}>
          {file.name}
        </TextStyled>
      </>
    )}
  </View>
);

/**
 * One line of text takes 20 plus 12 above and below, which is the 44 of the buttons, so changing
 * one of these numbers breaks the alignment of the row. Once the field is taller, flex-end keeps
 * the buttons at its bottom.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingVertical: 8, paddingHorizontal: 4 },
  button: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    minHeight: 44,
    paddingTop: 12,
    paddingBottom: 12,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: colors.lightGray3,
    color: colors.black,
    fontFamily: fonts.KumraTextSansWebSHORT,
    fontSize: 15,
    lineHeight: 20,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // A browser lets the field grow with its text only when it is told.
    ...{ fieldSizing: 'content' },
  },
  withoutButton: { marginLeft: 12 },
  attachment: { flexDirection: 'row', alignItems: 'center', paddingTop: 8, paddingHorizontal: 4 },
  name: { flex: 1, minWidth: 0, marginHorizontal: 8 },
  placeholder: { width: 50, height: 50, borderRadius: 8 },
  preview: { borderRadius: 8 },
});
