import { createSelector } from 'reselect';
import { getChatConversation, getMessageConversation, getSortedChatMessages } from '@/data/helpers/conversations';
import { compareDates } from '@/data/helpers/sorting';
import type { Chat } from '@/data/records/chat';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectUserRef } from './user';

export interface ChatWithMessage extends Chat {
  messageLast: ChatMessage | ChatMessageToSend;
  /** The other person wrote after the user last looked at the chat. */
  isUnread: boolean;
}

/**
 * The chats in which something was said, with their last message; the one with the newest comes first. What the user has
 * still to send doesn't stand before what they have still to read.
 */
export const selectChats = createSelector(
  [
    (state: RootState) => state.chatsReducers.chats,
    (state: RootState) => state.chatMessagesReducers.messages,
    (state: RootState) => state.chatMessagesReducers.messagesToSend,
  ],
  (chats, messages, messagesToSend): ChatWithMessage[] => {
    const lastMessages = getLastMessages(messages);
    const lastToSend = getLastMessages(messagesToSend);
    return getSortedChats(
      chats.flatMap((chat) => {
        const { userRefOwner: userRef, seenDateOwner } = chat;
        const message = lastMessages.get(getChatConversation(chat));
        const isUnread = message !== undefined && isMessageUnreadByMe({ message, seenDateOwner, userRef });
        const messageLast = (isUnread ? undefined : lastToSend.get(getChatConversation(chat))) ?? message;
        return messageLast ? [{ ...chat, messageLast, isUnread }] : [];
      }),
    );
  },
);

/** By conversation. */
function getLastMessages<Message extends ChatMessage | ChatMessageToSend>(messages: Message[]): Map<string, Message> {
  const lastMessages = new Map<string, Message>();
  for (const message of messages) {
    const key = getMessageConversation(message);
    const last = lastMessages.get(key);
    if (!last || compareDates(last.createDate, message.createDate) <= 0) lastMessages.set(key, message);
  }
  return lastMessages;
}

export const useSelectorChats = () => useAppSelector(selectChats);

export const useSelectorAreChatsKnown = () => useAppSelector((state) => state.chatMessagesReducers.areChatsKnown);

/** What the user has with somebody. */
export const useSelectorChat = (userRefInterlocutor: string) =>
  useAppSelector((state) => state.chatsReducers.chats.find((chat) => chat.userRefInterlocutor === userRefInterlocutor));

/** The conversation with somebody, the newest first. What is still on its way comes after everything that arrived. */
export function useSelectorChatMessages(userRefInterlocutor: string): (ChatMessage | ChatMessageToSend)[] {
  const userRefOwner = useAppSelector(selectUserRef);
  const { messages, messagesToSend } = useAppSelector((state) => state.chatMessagesReducers);
  if (!userRefOwner) return [];

  const conversation = getChatConversation({ userRefOwner, userRefInterlocutor });
  const isOfChat = (message: ChatMessage | ChatMessageToSend) => getMessageConversation(message) === conversation;
  return [
    ...getSortedChatMessages(messages.filter(isOfChat)),
    ...getSortedChatMessages(messagesToSend.filter(isOfChat)),
  ].reverse();
}

/** How far the history of that conversation has been read. */
export const useSelectorChatCursor = (userRefInterlocutor: string) =>
  useAppSelector((state) =>
    state.chatMessagesReducers.wsMessagesGet.find((cursor) => cursor.userRefInterlocutor === userRefInterlocutor),
  );

/** The one with the newest message first. */
export const getSortedChats = (chats: ChatWithMessage[]): ChatWithMessage[] =>
  [...chats].sort((one, other) => compareDates(other.messageLast.createDate, one.messageLast.createDate));

/** Whether somebody else wrote the message after the user last looked at the chat. */
export function isMessageUnreadByMe({
  message,
  seenDateOwner,
  userRef,
}: {
  message: Pick<ChatMessage, 'createDate' | 'userRefSender'>;
  seenDateOwner: string | null | undefined;
  userRef: string | undefined;
}): boolean {
  if (message.userRefSender === userRef) return false;
  return !seenDateOwner || Date.parse(seenDateOwner) <= Date.parse(message.createDate);
}
