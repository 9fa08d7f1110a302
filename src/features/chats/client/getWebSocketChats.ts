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
import { createOutbox, type NewChatMessage } from './createOutbox';

type InterlocutorFields = { userRefInterlocutor: string };

/** Requests that screens can send. */
export type ChatClientMessage =
  | { action: 'sendMessage'; message: NewChatMessage }
  | { action: 'retrySendingMessage'; messageTempId: string }
  | { action: 'deleteMessage'; messageId: string }
  | ({ action: 'getMessages'; searchQuery?: string } & InterlocutorFields)
  | ({ action: 'getChat' | 'seeChat' } & InterlocutorFields);

/** Messages from the server. */
type ChatServerMessage =
  | { type: 'init'; chats: Chat[]; messages: ChatMessage[] }
  | { type: 'chat'; chat?: Chat; message?: ChatMessage }
  | { type: 'chatSeen'; chat: Chat }
  | { type: 'message'; requestId?: string; chat?: Chat; message: ChatMessage }
  | { type: 'messageDeleted'; messageId: string }
  | ({ type: 'messages' } & Parameters<typeof CHAT_MESSAGES_GET_SUCCESS>[0])
  | { type: 'error'; requestId?: string };

export type ChatClient = ReturnType<typeof getWebSocketChats>;

/**
 * Creates the WebSocket client of the chats. Messages from the server update the store; screens send their requests
 * here. It is connected while a user is signed in.
 */
export function getWebSocketChats({ store }: { store: AppStore }) {
  const { dispatch, getState } = store;
  const listeners = new Set<() => void>();

  /** The last message that the user has seen in each chat, until the server confirms it. */
  const seenMessages = new Map<string, string>();

  /** Ids of deleted messages, until the server confirms the deletion: the connection may have been dead. */
  const deletedMessages = new Set<string>();

  const outbox = createOutbox(store, (request) => connection.send(request));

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
    onMessage: handleMessage,
    onClose: () => void outbox.fail(),
  });

  function handleMessage(received: ChatServerMessage) {
    switch (received.type) {
      case 'init':
        dispatch(
          CHATS_RECEIVED({
            chats: [...received.chats, ...getPendingChats(received.chats)],
            messages: received.messages,
          }),
        );
        // Resend unconfirmed read receipts, unless a newer unread message has arrived.
        for (const [userRef, messageId] of seenMessages) if (findUnread(userRef)?.id === messageId) reportSeen(userRef);
        for (const messageId of deletedMessages) send({ action: 'deleteMessage', messageId });
        break;
      case 'chat':
        dispatch(CHAT_RECEIVED({ chat: received.chat, message: received.message }));
        break;
      case 'chatSeen':
        seenMessages.delete(received.chat.userRefInterlocutor);
        dispatch(CHAT_SEEN({ chat: received.chat }));
        break;
      case 'message': {
        const { chat, message, requestId } = received;
        const sent = outbox.getMessages().find((each) => requestId && each.requestId === requestId);
        const tempId = sent?.tempId ?? message.tempId;
        dispatch(CHAT_MESSAGE_RECEIVED({ chat, message: { ...message, tempId } }));
        break;
      }
      case 'messageDeleted': {
        deletedMessages.delete(received.messageId);
        const deleted = getState().chatMessagesReducers.messages.find(({ id }) => id === received.messageId);
        dispatch(CHAT_MESSAGE_DELETE({ messageId: received.messageId }));
        // Refetch the chat: if the deleted message was the last one, the list of chats has to show the one before it.
        if (deleted) send({ action: 'getChat', userRefInterlocutor: getInterlocutor(deleted) });
        break;
      }
      case 'messages': {
        const { type, ...page } = received;
        dispatch(CHAT_MESSAGES_GET_SUCCESS(page));
        break;
      }
      case 'error':
        // Few servers return the id of the rejected request. The receiver may have blocked the user, so refetch the
        // chat.
        for (const { userRefReceiver } of outbox.fail(received.requestId))
          send({ action: 'getChat', userRefInterlocutor: userRefReceiver });
    }
  }

  const getInterlocutor = ({ userRefReceiver, userRefSender }: ChatMessage) =>
    userRefSender === selectUserRef(getState()) ? userRefReceiver : userRefSender;

  /** Chats that don't exist on the server yet, because their first message is still being sent. */
  const getPendingChats = (known: Chat[]) =>
    getState().chatsReducers.chats.filter(
      ({ userRefInterlocutor }) =>
        outbox.getMessages().some(({ userRefReceiver }) => userRefReceiver === userRefInterlocutor) &&
        !known.some((chat) => chat.userRefInterlocutor === userRefInterlocutor),
    );

  const sendRequest = (request: object) => connection.send({ requestId: createTimeBasedId(), ...request });

  /** Returns whether the request was sent. */
  const send = (request: ChatClientMessage): boolean => {
    switch (request.action) {
      case 'sendMessage':
        return outbox.send(request.message);
      case 'retrySendingMessage':
        return outbox.sendAgain(request.messageTempId);
      case 'deleteMessage': {
        // Keep the message if the request wasn't sent, because the other user still sees it.
        const isSent = sendRequest(request);
        if (isSent) {
          deletedMessages.add(request.messageId);
          dispatch(CHAT_MESSAGE_DELETE({ messageId: request.messageId }));
        }
        return isSent;
      }
      case 'getMessages':
        dispatch(CHAT_MESSAGES_GET_START({ userRefInterlocutor: request.userRefInterlocutor }));
        return sendRequest(request);
      default:
        return sendRequest(request);
    }
  };

  const findUnread = (userRefInterlocutor: string) => {
    const chat = selectChats(getState()).find((each) => each.userRefInterlocutor === userRefInterlocutor);
    return chat?.isUnread && 'id' in chat.messageLast ? chat.messageLast : undefined;
  };

  /** Reports the last message of a chat as read. Without a connection, this is repeated after reconnecting. */
  const reportSeen = (userRefInterlocutor: string) => {
    const message = findUnread(userRefInterlocutor);
    if (!message) return;
    seenMessages.set(userRefInterlocutor, message.id);
    send({ action: 'seeChat', userRefInterlocutor });
  };

  let userRef: string | undefined;
  let unsubscribe: (() => void) | undefined;

  const connectUser = () => {
    const signedIn = selectUserRef(getState());
    // Keep unconfirmed read receipts and deletions when the same user reconnects.
    if (signedIn !== userRef) {
      seenMessages.clear();
      deletedMessages.clear();
    }
    userRef = signedIn;
    if (signedIn) connection.connect();
    else connection.stop();
  };

  const reconnectOnUserChange = () => {
    if (selectUserRef(getState()) !== userRef) connectUser();
  };

  const stop = () => {
    unsubscribe?.();
    connection.stop();
  };

  return {
    connect() {
      stop();
      unsubscribe = store.subscribe(reconnectOnUserChange);
      connectUser();
    },
    stop,
    send,
    sendFile: outbox.sendFile,
    reportSeen,
    /** Calls the listener each time the connection opens. Returns the unsubscribe function. */
    subscribeToOpen(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
