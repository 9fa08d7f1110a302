import { createWebSocketWithReconnect } from '@/data/api/createWebSocketWithReconnect';
import { query } from '@/data/api/path';
import type { Chat } from '@/data/records/chat';
import type { ChatMessage } from '@/data/records/chatMessage';
import { selectChats } from '@/data/selectors/chats';
import { selectUserRef } from '@/data/selectors/user';
import {
  CHAT_MESSAGE_DELETE,
  CHAT_MESSAGE_RECEIVED,
  CHAT_MESSAGES_GET_START,
  CHAT_MESSAGES_GET_SUCCESS,
  CHAT_RECEIVED,
  CHAT_SEEN,
  CHATS_RECEIVED,
} from '@/data/store/actions/chats';
import type { AppStore } from '@/data/store/createStore';
import { createTimeBasedId } from '@/platform/randomId';
import { type ChatMessageNew, createOutbox } from './createOutbox';

type InterlocutorFields = { userRefInterlocutor: string };

/** What screens ask of the server, or of those whom one talks to. */
export type ChatClientMessage =
  | { action: 'sendMessage'; message: ChatMessageNew }
  | { action: 'retrySendingMessage'; messageTempId: string }
  | { action: 'deleteMessage'; messageId: string }
  | ({ action: 'getMessages'; searchQuery?: string } & InterlocutorFields)
  | ({ action: 'getChat' | 'seeChat' } & InterlocutorFields);

/** What the server says. */
type ChatServerMessage =
  | { type: 'init'; chats: Chat[]; messages: ChatMessage[] }
  | { type: 'chat'; chat?: Chat; message?: ChatMessage }
  | { type: 'chatSeen'; chat: Chat }
  | { type: 'message'; requestId?: string; chat?: Chat; message: ChatMessage }
  | { type: 'messageDeleted'; messageId: string }
  | ({ type: 'messages' } & Parameters<typeof CHAT_MESSAGES_GET_SUCCESS>[0])
  | { type: 'error'; requestId?: string };

export type WebSocketChats = ReturnType<typeof getWebSocketChats>;

/**
 * The way to all chats: what the server says goes into the store, what screens ask for goes to the server. It is
 * connected for as long as somebody is signed in.
 */
export function getWebSocketChats({ store }: { store: AppStore }) {
  const { dispatch, getState } = store;
  const listeners = new Set<() => void>();

  /** The last message that the user has seen of each chat, until the server knows. */
  const seenMessages = new Map<string, string>();

  /** What the user has deleted, until the server knows: the connection may have died without a word. */
  const deletedMessages = new Set<string>();

  const outbox = createOutbox(store, (frame) => connection.send(frame));

  const connection = createWebSocketWithReconnect<ChatServerMessage>({
    getPath: (token) => `/chats${query({ token })}`,
    getPingMessage: () => {
      const [chat] = getState().chatsReducers.chats;
      if (!chat) return { action: 'init' };
      return { action: 'getChat', requestId: createTimeBasedId(), userRefInterlocutor: chat.userRefInterlocutor };
    },
    onOpen: () => {
      connection.send({ action: 'init' });
      for (const listener of [...listeners]) listener();
    },
    onMessage: takeFrame,
    onClose: () => void outbox.fail(),
  });

  function takeFrame(frame: ChatServerMessage) {
    switch (frame.type) {
      case 'init':
        dispatch(CHATS_RECEIVED({ chats: [...frame.chats, ...getChatsToCome(frame.chats)], messages: frame.messages }));
        // What came since then nobody has seen.
        for (const [userRef, messageId] of seenMessages) if (findUnread(userRef)?.id === messageId) reportSeen(userRef);
        for (const messageId of deletedMessages) send({ action: 'deleteMessage', messageId });
        break;
      case 'chat':
        dispatch(CHAT_RECEIVED({ chat: frame.chat, message: frame.message }));
        break;
      case 'chatSeen':
        seenMessages.delete(frame.chat.userRefInterlocutor);
        dispatch(CHAT_SEEN({ chat: frame.chat }));
        break;
      case 'message': {
        const { chat, message, requestId } = frame;
        const sent = outbox.getMessages().find((each) => requestId && each.requestId === requestId);
        const tempId = sent?.tempId ?? message.tempId;
        dispatch(CHAT_MESSAGE_RECEIVED({ chat, message: { ...message, tempId } }));
        break;
      }
      case 'messageDeleted': {
        deletedMessages.delete(frame.messageId);
        const deleted = getState().chatMessagesReducers.messages.find(({ id }) => id === frame.messageId);
        dispatch(CHAT_MESSAGE_DELETE({ messageId: frame.messageId }));
        // It may have been all that is known of the chat: the list needs the message before it.
        if (deleted) send({ action: 'getChat', userRefInterlocutor: getInterlocutor(deleted) });
        break;
      }
      case 'messages': {
        const { type, ...page } = frame;
        dispatch(CHAT_MESSAGES_GET_SUCCESS(page));
        break;
      }
      case 'error':
        // Few servers say what they refuse. The other one may not want to hear from the user any more.
        for (const { userRefReceiver } of outbox.fail(frame.requestId))
          send({ action: 'getChat', userRefInterlocutor: userRefReceiver });
    }
  }

  const getInterlocutor = ({ userRefReceiver, userRefSender }: ChatMessage) =>
    userRefSender === selectUserRef(getState()) ? userRefReceiver : userRefSender;

  /** The server doesn't know yet of a chat whose first message is on its way. */
  const getChatsToCome = (known: Chat[]) =>
    getState().chatsReducers.chats.filter(
      ({ userRefInterlocutor }) =>
        outbox.getMessages().some(({ userRefReceiver }) => userRefReceiver === userRefInterlocutor) &&
        !known.some((chat) => chat.userRefInterlocutor === userRefInterlocutor),
    );

  const ask = (request: object) => connection.send({ requestId: createTimeBasedId(), ...request });

  /** Tells whether the request went out. */
  const send = (request: ChatClientMessage): boolean => {
    switch (request.action) {
      case 'sendMessage':
        return outbox.send(request.message);
      case 'retrySendingMessage':
        return outbox.sendAgain(request.messageTempId);
      case 'deleteMessage': {
        // What the other side keeps must not vanish here.
        const isSent = ask(request);
        if (isSent) {
          deletedMessages.add(request.messageId);
          dispatch(CHAT_MESSAGE_DELETE({ messageId: request.messageId }));
        }
        return isSent;
      }
      case 'getMessages':
        dispatch(CHAT_MESSAGES_GET_START({ userRefInterlocutor: request.userRefInterlocutor }));
        return ask(request);
      default:
        return ask(request);
    }
  };

  const findUnread = (userRefInterlocutor: string) => {
    const chat = selectChats(getState()).find((each) => each.userRefInterlocutor === userRefInterlocutor);
    return chat?.isUnread && 'id' in chat.messageLast ? chat.messageLast : undefined;
  };

  /** Tells the other side that the user has read what it wrote, as soon as there is a connection. */
  const reportSeen = (userRefInterlocutor: string) => {
    const message = findUnread(userRefInterlocutor);
    if (!message) return;
    seenMessages.set(userRefInterlocutor, message.id);
    send({ action: 'seeChat', userRefInterlocutor });
  };

  let userRef: string | undefined;
  let stopFollowing: (() => void) | undefined;

  const connectUser = () => {
    const signedIn = selectUserRef(getState());
    // Whoever comes back after a while still has to tell what they did without a connection.
    if (signedIn !== userRef) {
      seenMessages.clear();
      deletedMessages.clear();
    }
    userRef = signedIn;
    if (signedIn) connection.connect();
    else connection.stop();
  };

  const followUser = () => {
    if (selectUserRef(getState()) !== userRef) connectUser();
  };

  const stop = () => {
    stopFollowing?.();
    connection.stop();
  };

  return {
    connect() {
      stop();
      stopFollowing = store.subscribe(followUser);
      connectUser();
    },
    stop,
    send,
    sendFile: outbox.sendFile,
    reportSeen,
    /** Calls the listener whenever a connection has opened; the function that comes back ends that. */
    subscribeToOpen(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
