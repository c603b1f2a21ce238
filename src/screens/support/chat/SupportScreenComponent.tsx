/*
 * Draws the support chat: a greeting while there are no messages, otherwise a list turned upside
 * down, with the composer below either. Messages and sending belong to the caller, while the
 * attached file is held here, because AttachFilesPopup puts it in and the Composer removes or
 * sends it. As `messages` runs from the newest to the oldest, `prevMessage` is the newer
 * neighbour, undefined for the newest entry, and `isFirstMessage` marks the last entry of the
 * array.
 */
import { useRef, useState } from 'react';
import { FlatList, Platform, ScrollView, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { PhonCallButtonComponent } from '@/components/buttons/PhonCallButtonComponent';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import type { ChatFile, WebimMessage } from '../model/messages';
import { AttachFilesPopup } from '../popups/AttachFilesPopup';
import { SupportPopup } from '../popups/SupportPopup';
import { Composer } from './Composer';
import { chatFileOf, DAY_FORMAT, getTime } from './chatEntries';
import { SupportMessage } from './SupportMessage';

/** In a browser any scrolling would count as a drag, also that to a new message. */
const ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';

interface SupportScreenComponentProps {
  /** The newest first. */
  messages: WebimMessage[];
  hasBackButton: boolean;
  /** The oldest message is near. */
  onEndReached: () => void;
  prepareSend: () => Promise<boolean>;
  onSend: (text: string, file?: ChatFile) => void;
  testID: string;
}

export function SupportScreenComponent({
  messages,
  hasBackButton,
  onEndReached,
  prepareSend,
  onSend,
  testID,
}: SupportScreenComponentProps) {
  // Null while the greeting stands in place of the list, so whoever uses it has to allow for that.
  const list = useRef<FlatList<WebimMessage>>(null);
  // One file at a time: a new pick replaces the one before, and `chatFileOf` gives each pick an id
  // of its own.
  const [file, setFile] = useState<ChatFile>();

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="Поддержка"
      hideBackButton={!hasBackButton}
      invertedColor={false}
      right={<PhonCallButtonComponent screenName="Support" testID={testId(testID, 'Call')} />}
      testID={testID}
    >
      {messages.length === 0 ? (
        // A tap on a scroller closes the keyboard, which on iOS has no key for that and hides the tabs.
        <ScrollView contentContainerStyle={styles.welcome} keyboardDismissMode={ON_DRAG}>
          <TextStyled style={styles.grey}>{getTime(undefined, DAY_FORMAT)}</TextStyled>
          <TextStyled style={styles.grey}>Добро пожаловать в отдел Dolvenik!</TextStyled>
        </ScrollView>
      ) : (
        // Turned over, a list grows away from what is being read: older pages come without a jump.
        <FlatList
          contentContainerStyle={styles.messages}
          data={messages}
          inverted
          keyboardDismissMode={ON_DRAG}
          keyExtractor={({ id }) => id}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.3}
          ref={list}
          renderItem={({ item, index }) => (
            <SupportMessage
              isFirstMessage={index === messages.length - 1}
              message={item}
              prevMessage={messages[index - 1]}
            />
          )}
          testID={testId(testID, 'Messages')}
        />
      )}
      <SeparatorLine />
      <Composer
        deleteAttach={() => setFile(undefined)}
        file={file}
        onSend={(text, sent) => {
          // Compares by identity with what is attached now: if another file was picked after
          // `sent` was taken, `held` is a different object and stays for the next message.
          setFile((held) => (held === sent ? undefined : held));
          onSend(text, sent);
          // In an inverted list offset 0 is the lower end, where the newest message stands, so
          // somebody who was reading older pages sees what they have just sent. With the first
          // message of a chat there is no list yet to scroll.
          list.current?.scrollToOffset({ offset: 0 });
        }}
        prepareSend={prepareSend}
        testID={testId(testID, 'Composer')}
      />
      <SupportPopup screenName="Support" testID={testId(testID, 'SupportPopup')} />
      <AttachFilesPopup
        onFileSelected={(picked) => setFile(chatFileOf(picked))}
        testID={testId(testID, 'AttachFilesPopup')}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  welcome: { flexGrow: 1, justifyContent: 'flex-end', gap: 8, padding: 24 },
  grey: { color: colors.gray, textAlign: 'center' },
  messages: { paddingVertical: 8 },
});
