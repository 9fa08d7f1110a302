import { isCreatedAfter } from '@/data/api/serverClock';
import { isEquivalent } from '@/data/comparison/equivalence';
import { compareDates } from '@/data/comparison/sorting';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import {
  getConversationKeyOfChat,
  getConversationKeyOfMessage,
  getSortedChatMessages,
} from '@/data/records/conversations';
import {
  CHAT_MESSAGE_DELETE,
  CHAT_MESSAGE_RECEIVED,
  CHAT_MESSAGE_SEND,
  CHAT_MESSAGE_SEND_AGAIN,
  CHAT_MESSAGE_TO_SEND_DELETE,
  CHAT_MESSAGE_TO_SEND_FAILED,
  CHAT_MESSAGE_UPLOADED,
  CHAT_MESSAGES_GET_START,
  CHAT_MESSAGES_GET_SUCCESS,
  CHAT_RECEIVED,
  CHATS_RECEIVED,
} from '../actions/chats';
import { defineSlice } from '../defineSlice';
import { addItems, filterItems, itemUpdateIfNotDeepEqualReducer, removeItem, updateItems } from '../lists';

/** How much of a conversation's history is loaded. */
interface ChatMessagesCursor {
  userRefInterlocutor: string;
  isLoading: boolean;
  /** Query for the next older page. Empty if there is none, and undefined until the first page is loaded. */
  searchQueryNext?: string;
}

interface State {
  messages: ChatMessage[];
  /** The outbox: messages that the server hasn't confirmed. */
  messagesToSend: ChatMessageToSend[];
  wsMessagesGet: ChatMessagesCursor[];
  /** Whether the server has sent the list of chats. */
  areChatsKnown: boolean;
}

const STORED_MESSAGES_OF_CONVERSATION = 50;

export const chatMessagesReducers = defineSlice<State>({
  name: 'chatMessagesReducers',
  initial: { messages: [], messagesToSend: [], wsMessagesGet: [], areChatsKnown: false },
  transient: ['wsMessagesGet', 'areChatsKnown'],
  deviceOnly: { messagesToSend: { key: 'tempId', owner: 'userRefSender' } },
  storeAs: {
    messages: getMessagesToStore,
    // After a restart, the user has to send them again.
    messagesToSend: (entries) => entries.map((entry) => ({ ...entry, isFailed: true })),
  },
  on: (on) => {
    on(CHATS_RECEIVED, (state, action) => {
      const received = restoreTempIds(state, action.messages);
      const open = new Set(action.chats.map(getConversationKeyOfChat));
      const newest = new Map(
        getSortedChatMessages(action.messages).map((message) => [
          getConversationKeyOfMessage(message),
          message.createDate,
        ]),
      );
      return {
        messages: addItems(state.messages, received, (message) => {
          const key = getConversationKeyOfMessage(message);
          // Messages that are newer than the newest one in the response were deleted.
          return open.has(key) && newest.has(key) && compareDates(message.createDate, newest.get(key)) <= 0;
        }),
        messagesToSend: removeReceivedMessages(state, received),
        areChatsKnown: true,
      };
    });
    on([CHAT_RECEIVED, CHAT_MESSAGE_RECEIVED], (state, { message }) => {
      const received = restoreTempIds(state, message ? [message] : []);
      return {
        messages: itemUpdateIfNotDeepEqualReducer(state.messages, received[0]),
        messagesToSend: removeReceivedMessages(state, received),
      };
    });
    on(CHAT_MESSAGE_DELETE, ({ messages }, { messageId }) => ({ messages: removeItem(messages, messageId) }));

    on(CHAT_MESSAGE_SEND, ({ messagesToSend }, { message }) => ({ messagesToSend: [...messagesToSend, message] }));
    on(CHAT_MESSAGE_UPLOADED, ({ messagesToSend }, { messageTempId, attachment }) => ({
      messagesToSend: updateUnsentMessage(messagesToSend, messageTempId, { attachment, file: undefined }),
    }));
    on(CHAT_MESSAGE_TO_SEND_FAILED, ({ messagesToSend }, { messageTempId }) => ({
      messagesToSend: updateUnsentMessage(messagesToSend, messageTempId, { isFailed: true }),
    }));
    on(CHAT_MESSAGE_SEND_AGAIN, ({ messagesToSend }, { messageTempId }) => ({
      messagesToSend: updateUnsentMessage(messagesToSend, messageTempId, { isFailed: false }),
    }));
    on(CHAT_MESSAGE_TO_SEND_DELETE, ({ messagesToSend }, { messageTempId }) => ({
      messagesToSend: filterItems(messagesToSend, ({ tempId }) => tempId !== messageTempId),
    }));

    on(CHAT_MESSAGES_GET_START, ({ wsMessagesGet }, { userRefInterlocutor }) => ({
      wsMessagesGet: wsMessagesGet.some((cursor) => cursor.userRefInterlocutor === userRefInterlocutor)
        ? updateCursor(wsMessagesGet, userRefInterlocutor, { isLoading: true })
        : [...wsMessagesGet, { userRefInterlocutor, isLoading: true }],
    }));
    on(CHAT_MESSAGES_GET_SUCCESS, (state, action) => {
      const { messages, wsMessagesGet } = state;
      const received = restoreTempIds(state, action.messages);
      const conversation = getConversationKeyOfChat(action);
      const [oldest] = getSortedChatMessages(action.messages);
      // The newest page replaces the stored messages of the same time. Older ones are kept if there is no gap in
      // between, because the user may be reading them.
      const joinsOn = messages.some(({ id }) => id === oldest?.id);
      const isOlder = (message: ChatMessage) => compareDates(message.createDate, oldest?.createDate) < 0;
      const cursor = wsMessagesGet.find(
        ({ userRefInterlocutor }) => userRefInterlocutor === action.userRefInterlocutor,
      );
      const readNext = action.searchQuery || !joinsOn ? undefined : cursor?.searchQueryNext;
      return {
        messages: addItems(
          messages,
          received,
          (message) =>
            Boolean(action.searchQuery) ||
            getConversationKeyOfMessage(message) !== conversation ||
            (joinsOn && isOlder(message)),
        ),
        messagesToSend: removeReceivedMessages(state, received),
        wsMessagesGet: updateCursor(wsMessagesGet, action.userRefInterlocutor, {
          isLoading: false,
          searchQueryNext: readNext ?? action.searchQueryNext ?? '',
        }),
      };
    });
  },
});

/**
 * Adds the `tempId` from the outbox to received messages, so that a message keeps its identity in the list. Some
 * servers don't return it. Also recognizes messages whose response got lost.
 */
function restoreTempIds({ messages, messagesToSend }: State, received: ChatMessage[]): ChatMessage[] {
  const tempIds = new Map(messages.map(({ id, tempId }) => [id, tempId]));
  const unconfirmed = [...messagesToSend];
  return received.map((message) => {
    const tempId = message.tempId ?? tempIds.get(message.id);
    if (tempId || tempIds.has(message.id)) return { ...message, tempId };
    const index = unconfirmed.findIndex((entry) => isSameMessage(entry, message));
    return { ...message, tempId: index < 0 ? undefined : unconfirmed.splice(index, 1)[0]?.tempId };
  });
}

const isSameMessage = (entry: ChatMessageToSend, { attachment, createDate, text, ...message }: ChatMessage) =>
  entry.userRefSender === message.userRefSender &&
  entry.userRefReceiver === message.userRefReceiver &&
  isEquivalent(entry.text, text) &&
  entry.attachment?.key === attachment?.key &&
  isCreatedAfter(createDate, Date.parse(entry.createDate));

function removeReceivedMessages({ messagesToSend }: State, received: ChatMessage[]): ChatMessageToSend[] {
  const tempIds = new Set(received.map(({ tempId }) => tempId));
  return filterItems(messagesToSend, ({ tempId }) => !tempIds.has(tempId));
}

const updateUnsentMessage = (
  entries: ChatMessageToSend[],
  messageTempId: string,
  changes: Partial<ChatMessageToSend>,
) => updateItems(entries, (entry) => (entry.tempId === messageTempId ? { ...entry, ...changes } : entry));

const updateCursor = (cursors: ChatMessagesCursor[], userRef: string, changes: Partial<ChatMessagesCursor>) =>
  updateItems(cursors, (cursor) => (cursor.userRefInterlocutor === userRef ? { ...cursor, ...changes } : cursor));

/** Returns the latest messages of each conversation, without `tempId`. */
function getMessagesToStore(messages: ChatMessage[]): ChatMessage[] {
  const conversations = new Map<string, ChatMessage[]>();
  for (const { tempId, ...message } of messages) {
    const key = getConversationKeyOfMessage(message);
    const conversation = conversations.get(key);
    if (conversation) conversation.push(message);
    else conversations.set(key, [message]);
  }
  return [...conversations.values()].flatMap((conversation) =>
    getSortedChatMessages(conversation).slice(-STORED_MESSAGES_OF_CONVERSATION),
  );
}
