/*
 * Connects the support chat to the store, to navigation and to the state of the connection, for
 * sellers who are signed in and for anybody else. One conversation object lives as long as the
 * mounted chat and is given the setter of the messages state, which the component below draws.
 * While the screen has focus, effects reload the conversation, mark answers read and clear the
 * unread count. Sending takes two steps: prepareSend opens the conversation, then onSend passes on
 * text and file.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { setIsWebimChatStartedAction, setUnreadWebimMessageAction } from '@/app/store/persistSlice';
import { store, useAppDispatch, useAppSelector } from '@/app/store/store';
import { createConversation } from './chat/conversation';
import { SupportScreenComponent } from './chat/SupportScreenComponent';
import { isOwn, SENDING_ERROR_MESSAGE, type WebimMessage } from './model/messages';

/** The chat of a seller who is signed in. */
export const SupportScreen = () => <Chat isSigned />;

/** The same chat for anybody who holds the phone. */
export const SupportScreenNoAuth = () => <Chat isSigned={false} />;

function Chat({ isSigned }: { isSigned: boolean }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const userId = useAppSelector(({ user }) => user.userProfile.userId);
  const hasUnread = useAppSelector(({ persist }) => persist.unreadWebimMessagesCount > 0);
  const [messages, setMessages] = useState<WebimMessage[]>([]);
  // The initializer runs once per mount, so redraws keep the same conversation, and isSigned is
  // fixed from then on.
  const [conversation] = useState(() => createConversation(isSigned, setMessages));

  useEffect(() => conversation.follow(), [conversation]);
  useEffect(() => {
    if (isFocused) trackEvent('Support', 'support_open');
  }, [isFocused]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the profile may come after the screen
  useEffect(() => {
    if (isFocused) conversation.reload();
  }, [isFocused, userId, conversation]);
  // What has been shown is read; else the module would count it again for the next badge.
  const newestAnswer = messages.find((message) => !isOwn(message))?.id;
  useEffect(() => {
    if (isFocused && newestAnswer) conversation.markRead();
  }, [isFocused, newestAnswer, conversation]);
  // hasUnread is a dependency, so a count that rises while the chat is in view is cleared too.
  useEffect(() => {
    if (isFocused && hasUnread) dispatch(setUnreadWebimMessageAction(0));
  }, [isFocused, hasUnread, dispatch]);
  useConnectionReturn(() => {
    if (isFocused) conversation.reload();
  });

  // A signed-in chat without a userId stops before anything is opened; the other chat needs none.
  // On false the composer keeps its text and file.
  const prepareSend = async () => {
    if (isSigned && !userId) {
      dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
      return false;
    }
    // The store is read only after this wait, so an error shown during the opening is noticed and
    // not overwritten.
    const isOpen = await conversation.open();
    if (isOpen) dispatch(setIsWebimChatStartedAction(true));
    // Where the request layer has said nothing, the button would seem dead.
    else if (!store.getState().app.errorMessage) {
      dispatch(showErrorMessageAction(SENDING_ERROR_MESSAGE));
    }
    return isOpen;
  };

  return (
    <SupportScreenComponent
      hasBackButton={!isSigned}
      messages={messages}
      onEndReached={conversation.loadOlder}
      onSend={(text, file) => {
        // Text and file go out as two calls, the text first; either may be missing.
        if (text) conversation.sendText(text);
        if (file) conversation.sendFile(file);
      }}
      prepareSend={prepareSend}
      testID={isSigned ? 'SupportScreen' : 'SupportScreenNoAuth'}
    />
  );
}
