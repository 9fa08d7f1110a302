import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { Chat } from '@/data/records/chat';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import {
  getConversationKeyOfChat,
  getConversationKeyOfMessage,
  getSortedChatMessages,
} from '@/data/records/conversations';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectUserRef } from './user';

export interface ChatWithMessage extends Chat {
  messageLast: ChatMessage | ChatMessageToSend;
  /** Whether the other user has written since the user last opened the chat. */
  isUnread: boolean;
}

/**
 * Returns the chats that have messages, each with its last one. The chat with the newest message comes first. An unread
 * message takes precedence over one that the user is still sending.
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
        const message = lastMessages.get(getConversationKeyOfChat(chat));
        const isUnread = message !== undefined && isMessageUnreadByMe({ message, seenDateOwner, userRef });
        const messageLast = (isUnread ? undefined : lastToSend.get(getConversationKeyOfChat(chat))) ?? message;
        return messageLast ? [{ ...chat, messageLast, isUnread }] : [];
      }),
    );
  },
);

/** Returns the last message of each conversation, by conversation key. */
function getLastMessages<Message extends ChatMessage | ChatMessageToSend>(messages: Message[]): Map<string, Message> {
  const lastMessages = new Map<string, Message>();
  for (const message of messages) {
    const key = getConversationKeyOfMessage(message);
    const last = lastMessages.get(key);
    if (!last || compareDates(last.createDate, message.createDate) <= 0) lastMessages.set(key, message);
  }
  return lastMessages;
}

export const useSelectorChats = () => useAppSelector(selectChats);

export const useSelectorAreChatsLoaded = () => useAppSelector((state) => state.chatMessagesReducers.areChatsKnown);

/** Returns the user's chat with another user. */
export const useSelectorChat = (userRefInterlocutor: string) =>
  useAppSelector((state) => state.chatsReducers.chats.find((chat) => chat.userRefInterlocutor === userRefInterlocutor));

/** Returns the messages of a conversation, the newest first. Messages that aren't sent yet count as the newest. */
export function useSelectorChatMessages(userRefInterlocutor: string): (ChatMessage | ChatMessageToSend)[] {
  const userRefOwner = useAppSelector(selectUserRef);
  const { messages, messagesToSend } = useAppSelector((state) => state.chatMessagesReducers);
  if (!userRefOwner) return [];

  const conversation = getConversationKeyOfChat({ userRefOwner, userRefInterlocutor });
  const isOfChat = (message: ChatMessage | ChatMessageToSend) => getConversationKeyOfMessage(message) === conversation;
  return [
    ...getSortedChatMessages(messages.filter(isOfChat)),
    ...getSortedChatMessages(messagesToSend.filter(isOfChat)),
  ].reverse();
}

/** Returns the cursor of a conversation's history. */
export const useSelectorChatCursor = (userRefInterlocutor: string) =>
  useAppSelector((state) =>
    state.chatMessagesReducers.wsMessagesGet.find((cursor) => cursor.userRefInterlocutor === userRefInterlocutor),
  );

/** Sorts chats by their last message, the newest first. */
export const getSortedChats = (chats: ChatWithMessage[]): ChatWithMessage[] =>
  [...chats].sort((one, other) => compareDates(other.messageLast.createDate, one.messageLast.createDate));

/** Whether another user has sent the message since the user last opened the chat. */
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
