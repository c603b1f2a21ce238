/*
 * Draws one entry of the chat: a centred service line, a text bubble or a file that can be opened,
 * with a note below and, where needed, a date. Status and origin of the message decide side,
 * colour and note; the presence of an address decides between bubble and file. Pressing a file
 * downloads and opens it, and the only state kept is whether that is going on. A failure ends in
 * an error message in the store.
 */
import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { downloadAndOpen } from '@/api/device/storedFiles';
import { colors } from '@/app/config/colors';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { ScalableImage } from '@/components/pictures/ScalableImage';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { log } from '@/platform/log';
import {
  ERROR_STATUS,
  isOwn,
  isPicture,
  isServiceLine,
  PENDING_STATUS,
  type WebimMessage,
} from '../model/messages';
import {
  DAY_FORMAT,
  getTime,
  savedFileName,
  shouldDisplayMessageDate,
  TIME_FORMAT,
} from './chatEntries';

interface SupportMessageProps {
  message: WebimMessage;
  /** The next newer one, which stands below. */
  prevMessage?: WebimMessage;
  /** The oldest of the list. */
  isFirstMessage: boolean;
}

/** One entry of the chat, and under it the date where a new day begins. */
export function SupportMessage({ message, prevMessage, isFirstMessage }: SupportMessageProps) {
  // The line stands between two entries and heads the day of the newer one, so it carries the date
  // of prevMessage and not of this message. The newest entry has no prevMessage and gets no such
  // line.
  const isNewDay = prevMessage && shouldDisplayMessageDate(prevMessage.time, message.time);
  // A chat with a single message still shows a date, because that message is also the oldest.
  const dated = isFirstMessage ? message : isNewDay && prevMessage;
  return (
    <View style={styles.entry}>
      {isServiceLine(message) ? (
        <TextStyled style={[styles.small, styles.line]}>{message.text}</TextStyled>
      ) : (
        <Said message={message} />
      )}
      {dated && (
        <TextStyled style={[styles.small, styles.line]}>
          {getTime(dated.time, DAY_FORMAT)}
        </TextStyled>
      )}
    </View>
  );
}

function Said({ message }: { message: WebimMessage }) {
  const { text, name, url, status, time } = message;
  // Both statuses mark a message as the user's own before isOwn is asked.
  const isLocal = status === ERROR_STATUS || status === PENDING_STATUS;
  const isMine = isLocal || isOwn(message);
  // The order matters: local comes last and replaces the background of mine, while the squared
  // corner of mine remains.
  const bubble = [styles.bubble, isMine ? styles.mine : styles.theirs, isLocal && styles.local];
  // A name such as "Operator" gives "Operator, " in front of the time; own messages and nameless
  // ones show the time alone.
  const sender = !isMine && name ? `${name}, ` : '';
  // For a local message the status itself is the text shown. A time of 0 is still formatted;
  // without any time this is false, which the fallback below turns into an empty string.
  const note = isLocal ? status : time !== undefined && getTime(time, TIME_FORMAT);

  return (
    <View style={isMine ? styles.right : styles.left}>
      {url ? (
        <SentFile bubble={bubble} message={message} url={url} />
      ) : (
        <View style={bubble}>
          <TextStyled selectable>{text}</TextStyled>
        </View>
      )}
      <TextStyled style={[styles.small, status === ERROR_STATUS && styles.failed]}>
        {sender + (note || '')}
      </TextStyled>
    </View>
  );
}

interface SentFileProps {
  message: WebimMessage;
  /**
   * Passed besides the message because Said has already made sure that it is there and not empty.
   */
  url: string;
  bubble: StyleProp<ViewStyle>;
}

/** Whoever knows the address may have the file; the seller's token is not for the help desk. */
const openFile = (message: WebimMessage, url: string) =>
  downloadAndOpen(
    url,
    {},
    savedFileName(message),
    message.contentType ?? 'application/octet-stream',
  );

function SentFile({ message, url, bubble }: SentFileProps) {
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const [isFetching, setFetching] = useState(false);
  // An empty text falls back to the name as well. For a picture the label serves screen readers
  // only, as no text is drawn beside it.
  const label = message.text || message.name;

  // The catch takes up a failed download, so the last line runs after success and failure alike
  // and the file can be pressed again.
  const open = async () => {
    setFetching(true);
    await openFile(message, url).catch(() => {
      // The failure would quote the address.
      log.warn('A file of the chat was not opened');
      dispatch(showErrorMessageAction('Невозможно открыть файл'));
    });
    setFetching(false);
  };

  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      // What has not left the phone yet cannot be fetched.
      disabled={isFetching || !/^https?:/i.test(url)}
      onPress={open}
      style={isPicture(message) ? isFetching && styles.fetching : [bubble, styles.file]}
    >
      {isPicture(message) ? (
        <ScalableImage
          height={height / 2}
          loadingImageStyle={styles.placeholder}
          source={url}
          style={styles.picture}
          width={200}
        />
      ) : (
        <>
          {isFetching ? (
            <ActivityIndicator color={colors.black} size="small" style={styles.busy} />
          ) : (
            <Image source={icons.FileIcon} />
          )}
          <TextStyled style={[styles.link, { maxWidth: width / 1.8 }]}>{label}</TextStyled>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  entry: { paddingVertical: 4, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  right: { alignItems: 'flex-end', gap: 4, marginLeft: 50 },
  left: { alignItems: 'flex-start', gap: 4, marginRight: 50 },
  bubble: { maxWidth: '100%', paddingVertical: 10, paddingHorizontal: 14, borderRadius: 16 },
  mine: { borderBottomRightRadius: 0, backgroundColor: colors.skyBlue },
  theirs: { borderTopLeftRadius: 0, backgroundColor: colors.verySlightBlue },
  local: { backgroundColor: colors.grayAlmostWhite },
  small: { color: colors.lightGray, fontSize: 12 },
  failed: { color: colors.red },
  line: { marginTop: 8, textAlign: 'center' },
  file: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  busy: { width: 24, height: 24 },
  link: { textDecorationLine: 'underline' },
  picture: { borderRadius: 12 },
  placeholder: { width: 200, height: 200, borderRadius: 12 },
  fetching: { opacity: 0.5 },
});
