import {
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_USER_HAS_NO_PERMISSION,
  EXCEPTION_USER_NOT_FOUND,
} from '@/data/api/exceptions';
import type { ChatAttachment, ChatMessage } from '@/data/records/chatMessage';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { parseSingleLineText } from '../../fields';
import { createFileUrl, removeFiles } from '../../files';
import { hasBlockedUser } from '../../people';
import { sendPush } from '../../pushes';
import { parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import type { SocketCall } from '../../sockets';
import type { Account } from '../users/data';
import { getConversation, serializeChat } from './serialize';

/** Enough to fill a screen. The app requests older messages when the user scrolls up. */
const PAGE_LENGTH = 50;

/** A request over the WebSocket. `message` is the message to send. */
type ChatRequest = Partial<
  Record<'action' | 'messageId' | 'requestId' | 'searchQuery' | 'userRefInterlocutor', string>
> & { message: Record<string, unknown> };

export function parseChatRequest({ message, ...frame }: Record<string, unknown>): ChatRequest {
  const texts = Object.entries(frame).filter(([, value]) => typeof value === 'string');
  return { ...Object.fromEntries(texts), message: parseObject(message) };
}

type ActionHandler = (call: SocketCall, request: ChatRequest) => void;

/** Request handlers, by action. */
export const actionHandlers: Record<string, ActionHandler> = {
  init(call) {
    const { data, viewer, send } = call;
    const latest = new Map<string, ChatMessage>();
    for (const message of data.chatMessages) {
      const { userRefSender, userRefReceiver } = message;
      if (userRefSender !== viewer.userRef && userRefReceiver !== viewer.userRef) continue;
      const interlocutorRef = userRefSender === viewer.userRef ? userRefReceiver : userRefSender;
      if (!hasBlockedUser(data, viewer.userRef, interlocutorRef)) latest.set(interlocutorRef, message);
    }
    send({
      type: 'init',
      chats: [...latest.keys()].map((interlocutorRef) => serializeChat(call, interlocutorRef)),
      messages: [...latest.values()],
    });
  },

  sendMessage(call, { message: sent, requestId }) {
    const { data, viewer } = call;
    const { tempId, userRefReceiver, ...content } = sent;
    const receiver = findInterlocutor(call, userRefReceiver);
    if (receiver.user.deleteDate) throw createUserNotFoundError();

    // The app resends a message if it didn't receive the response.
    const known = data.chatMessages.find(
      (message) => tempId && message.tempId === tempId && message.userRefSender === viewer.userRef,
    );
    const message = known ?? {
      id: createId(),
      tempId: parseString(tempId) || undefined,
      createDate: new Date().toISOString(),
      ...parseContent(data, content),
      userRefSender: viewer.userRef,
      userRefReceiver: receiver.userRef,
    };
    if (!known) {
      if (
        hasBlockedUser(data, viewer.userRef, receiver.userRef) ||
        hasBlockedUser(data, receiver.userRef, viewer.userRef)
      )
        throw new RequestError(EXCEPTION_USER_HAS_NO_PERMISSION, 'These two are not on speaking terms.');
      data.chatMessages.push(message);
      sendPush(data, receiver.userRef, {
        title: [viewer.user.name, viewer.user.surname].join(' '),
        body: message.text ?? message.attachment?.name ?? '',
        payload: { type: 'CHAT_MESSAGE_PUSH', userId: viewer.userRef },
      });
    }
    sendToBothUsers(call, receiver.userRef, (chat) => ({ type: 'message', requestId, chat, message }));
  },

  getMessages({ data, viewer, send }, { userRefInterlocutor = '', searchQuery = '' }) {
    const conversation = getConversation(data, viewer.userRef, userRefInterlocutor);
    // The cursor counts from the oldest message, so that new messages don't shift the pages.
    const end = /^before=\d+$/.test(searchQuery) ? Number(searchQuery.slice('before='.length)) : conversation.length;
    const start = Math.max(0, end - PAGE_LENGTH);
    send({
      type: 'messages',
      messages: conversation.slice(start, end),
      searchQuery,
      searchQueryNext: start > 0 ? `before=${start}` : undefined,
      userRefInterlocutor,
      userRefOwner: viewer.userRef,
    });
  },

  getChat(call, { userRefInterlocutor }) {
    const { data, viewer, send } = call;
    const { userRef } = findInterlocutor(call, userRefInterlocutor);
    if (hasBlockedUser(data, viewer.userRef, userRef)) return;
    send({
      type: 'chat',
      chat: serializeChat(call, userRef),
      message: getConversation(data, viewer.userRef, userRef).at(-1),
    });
  },

  seeChat(call, { userRefInterlocutor }) {
    const { data, viewer } = call;
    const interlocutor = findInterlocutor(call, userRefInterlocutor);
    const last = getConversation(data, viewer.userRef, interlocutor.userRef).at(-1);
    if (!last) return;
    const isSameReceipt = (receipt: Data['readReceipts'][number]) =>
      receipt.userRef === viewer.userRef && receipt.interlocutorRef === interlocutor.userRef;
    removeWhere(data.readReceipts, isSameReceipt);
    // Must be later than the date of the last message, even if both fall into the same millisecond.
    const date = new Date(Math.max(Date.now(), Date.parse(last.createDate) + 1)).toISOString();
    data.readReceipts.push({ userRef: viewer.userRef, interlocutorRef: interlocutor.userRef, date });
    sendToBothUsers(call, interlocutor.userRef, (chat) => ({ type: 'chatSeen', chat }));
  },

  deleteMessage({ data, viewer, send }, { messageId }) {
    const message = data.chatMessages.find(({ id }) => id === messageId);
    const frame = { type: 'messageDeleted', messageId };
    if (!message) return send(frame);
    if (message.userRefSender !== viewer.userRef)
      throw new RequestError(EXCEPTION_USER_HAS_NO_PERMISSION, 'Somebody else wrote it.');
    removeWhere(data.chatMessages, (each) => each === message);
    removeFiles(data, viewer.userRef, [message.attachment?.key]);
    sendToUser(data, viewer.userRef, frame);
    sendToUser(data, message.userRefReceiver, frame);
  },
};

function sendToUser(data: Data, userRef: string, frame: object) {
  for (const connection of data.chatConnections) if (connection.userRef === userRef) connection.send(frame);
}

/**
 * Sends a message to both users, each with the chat from their own perspective. Skips the other user if they have
 * blocked the viewer.
 */
export function sendToBothUsers(
  { data, viewer }: Pick<SocketCall, 'data' | 'viewer'>,
  otherRef: string,
  getFrame: (chat: object) => object,
) {
  const other = data.accounts.find(({ userRef }) => userRef === otherRef);
  sendToUser(data, viewer.userRef, getFrame(serializeChat({ data, viewer }, otherRef)));
  if (hasBlockedUser(data, otherRef, viewer.userRef)) return;
  sendToUser(data, otherRef, getFrame(serializeChat({ data, viewer: other }, viewer.userRef)));
}

const createUserNotFoundError = () => new RequestError(EXCEPTION_USER_NOT_FOUND, 'There is nobody to talk to.');

function findInterlocutor({ data, viewer }: RequestContext, userRef: unknown): Account {
  const other = data.accounts.find((account) => account.userRef === userRef && account !== viewer);
  if (!other) throw createUserNotFoundError();
  return other;
}

/** Returns either the text or the file of a message. */
function parseContent(
  data: Data,
  { text, attachment }: Record<string, unknown>,
): Pick<ChatMessage, 'text' | 'attachment'> {
  const trimmed = parseString(text).trim();
  if (trimmed) return { text: trimmed };
  return { attachment: findAttachment(data, parseObject(attachment)) };
}

function findAttachment(data: Data, { key: sentKey, name }: Record<string, unknown>): ChatAttachment {
  const key = parseString(sentKey);
  const file = data.files.get(key);
  if (!file) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'There is neither a text nor a file.');
  const { type: mime, width, height, content } = file;
  return { key, name: parseSingleLineText(name), mime, width, height, size: content.length, url: createFileUrl(key) };
}
