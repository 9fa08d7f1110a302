import { createWebSocketWithReconnect } from '@/data/api/createWebSocketWithReconnect';
import { fetchFileUpload } from '@/data/api/fetchFileUpload';
import { query } from '@/data/api/path';
import type { Chat } from '@/data/records/chat';
import type { ChatAttachment, ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { selectChats } from '@/data/selectors/chats';
import { selectUserRef } from '@/data/selectors/user';
import {
  CHAT_MESSAGE_DELETE,
  CHAT_MESSAGE_RECEIVED,
  CHAT_MESSAGE_SEND,
  CHAT_MESSAGE_SEND_AGAIN,
  CHAT_MESSAGE_TO_SEND_FAILED,
  CHAT_MESSAGE_UPLOADED,
  CHAT_MESSAGES_GET_START,
  CHAT_MESSAGES_GET_SUCCESS,
  CHAT_RECEIVED,
  CHAT_SEEN,
  CHATS_RECEIVED,
} from '@/data/store/actions/chats';
import type { AppStore } from '@/data/store/createStore';
import type { LocalFile } from '@/platform/files/types';
import { createTimeId } from '@/platform/randomId';
import { fetchChatAttachmentUploadPresignedUrl } from '../api/fetchChatAttachmentUploadPresignedUrl';

export type ChatMessageNew = Omit<ChatMessageToSend, 'requestId' | 'isFailed'>;

type OfInterlocutor = { userRefInterlocutor: string };

/** What screens ask of the server, or of those whom one talks to. */
export type ChatRequest =
  | { action: 'sendMessage'; message: ChatMessageNew }
  | { action: 'retrySendingMessage'; messageTempId: string }
  | { action: 'deleteMessage'; messageId: string }
  | ({ action: 'getMessages'; searchQuery?: string } & OfInterlocutor)
  | ({ action: 'getChat' | 'seeChat' } & OfInterlocutor);

/** What the server says. */
type ChatFrame =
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

  const getOutbox = () => getState().chatMessagesReducers.messagesToSend;
  /** Nobody knows which of them the server has: whoever sends one again sends the same one. */
  const getOnTheirWay = () => getOutbox().filter(({ file, isFailed }) => !file && !isFailed);
  const fail = (messageTempId: string) => dispatch(CHAT_MESSAGE_TO_SEND_FAILED({ messageTempId }));

  const connection = createWebSocketWithReconnect<ChatFrame>({
    getPath: (token) => `/chats${query({ token })}`,
    getQuestion: () => {
      const [chat] = getState().chatsReducers.chats;
      if (!chat) return { action: 'init' };
      return { action: 'getChat', requestId: createTimeId(), userRefInterlocutor: chat.userRefInterlocutor };
    },
    onOpen: () => {
      connection.send({ action: 'init' });
      for (const listener of [...listeners]) listener();
    },
    onFrame: takeFrame,
    onClose: () => {
      for (const { tempId } of getOnTheirWay()) fail(tempId);
    },
  });

  function takeFrame(frame: ChatFrame) {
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
        const tempId = findSent(requestId)?.tempId ?? message.tempId;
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
      case 'error': {
        // Few servers say what they refuse.
        const { requestId } = frame;
        const refused = getOnTheirWay().filter((entry) => !requestId || entry.requestId === requestId);
        for (const { tempId, userRefReceiver } of refused) {
          fail(tempId);
          // The other one may not want to hear from the user any more.
          send({ action: 'getChat', userRefInterlocutor: userRefReceiver });
        }
      }
    }
  }

  const getInterlocutor = ({ userRefReceiver, userRefSender }: ChatMessage) =>
    userRefSender === selectUserRef(getState()) ? userRefReceiver : userRefSender;

  const findSent = (requestId: string | undefined) =>
    getOutbox().find((entry) => requestId && entry.requestId === requestId);

  /** The server doesn't know yet of a chat whose first message is on its way. */
  const getChatsToCome = (known: Chat[]) =>
    getState().chatsReducers.chats.filter(
      ({ userRefInterlocutor }) =>
        getOutbox().some(({ userRefReceiver }) => userRefReceiver === userRefInterlocutor) &&
        !known.some((chat) => chat.userRefInterlocutor === userRefInterlocutor),
    );

  const findToSend = (messageTempId: string) => getOutbox().find(({ tempId }) => tempId === messageTempId);

  const sendMessage = (requestId: string, message: ChatMessageNew) => {
    const isSent = connection.send({ action: 'sendMessage', requestId, message });
    if (!isSent) fail(message.tempId);
    return isSent;
  };

  /** Nothing is sent once the message was taken back, or its writer has gone. */
  const uploadAndSend = async (messageTempId: string, file: LocalFile, attachment: ChatAttachment) => {
    try {
      const { mime: type, name, size, width, height } = attachment;
      const target = await fetchChatAttachmentUploadPresignedUrl({ attachment: { height, name, size, type, width } });
      await fetchFileUpload(target, { file });
      dispatch(CHAT_MESSAGE_UPLOADED({ messageTempId, attachment: { ...attachment, key: target.key } }));
      const entry = findToSend(messageTempId);
      if (entry) sendMessage(entry.requestId, entry);
    } catch (error) {
      fail(messageTempId);
      throw error;
    }
  };

  /** The message stands in the conversation while its file is on the way. Fails when that does not arrive. */
  const sendFile = (message: ChatMessageNew, file: LocalFile, attachment: ChatAttachment) => {
    dispatch(CHAT_MESSAGE_SEND({ message: { ...message, attachment, file, requestId: createTimeId() } }));
    return uploadAndSend(message.tempId, file, attachment);
  };

  /** Tells whether the request went out. */
  const send = (request: ChatRequest): boolean => {
    const requestId = createTimeId();
    switch (request.action) {
      case 'sendMessage':
        dispatch(CHAT_MESSAGE_SEND({ message: { ...request.message, requestId } }));
        return sendMessage(requestId, request.message);
      case 'retrySendingMessage': {
        const { messageTempId } = request;
        const entry = findToSend(messageTempId);
        if (!entry) return false;
        dispatch(CHAT_MESSAGE_SEND_AGAIN({ messageTempId }));
        if (!entry.file || !entry.attachment) return sendMessage(entry.requestId, entry);
        // The conversation shows again that it was not sent.
        uploadAndSend(messageTempId, entry.file, entry.attachment).catch(() => undefined);
        return true;
      }
      case 'deleteMessage': {
        // What the other side keeps must not vanish here.
        const isSent = connection.send({ requestId, ...request });
        if (isSent) {
          deletedMessages.add(request.messageId);
          dispatch(CHAT_MESSAGE_DELETE({ messageId: request.messageId }));
        }
        return isSent;
      }
      case 'getMessages':
        dispatch(CHAT_MESSAGES_GET_START({ userRefInterlocutor: request.userRefInterlocutor }));
        break;
    }
    return connection.send({ requestId, ...request });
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
    sendFile,
    reportSeen,
    /** Calls the listener whenever a connection has opened; the function that comes back ends that. */
    subscribeToOpen(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
