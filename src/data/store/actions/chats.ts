import type { Chat } from '@/data/records/chat';
import type { ChatAttachment, ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { defineAction } from '../defineAction';

/** Messages from the chat's WebSocket. */
export const CHATS_RECEIVED = defineAction<{ chats: Chat[]; messages: ChatMessage[] }>('CHATS_RECEIVED');
export const CHAT_RECEIVED = defineAction<{ chat?: Chat; message?: ChatMessage }>('CHAT_RECEIVED');
export const CHAT_SEEN = defineAction<{ chat?: Chat }>('CHAT_SEEN');
/** If the message was sent from this device, it has the same `tempId` as in the outbox. */
export const CHAT_MESSAGE_RECEIVED = defineAction<{ chat?: Chat; message?: ChatMessage }>('CHAT_MESSAGE_RECEIVED');
export const CHAT_MESSAGE_DELETE = defineAction<{ messageId: string }>('CHAT_MESSAGE_DELETE');

/** A page of a conversation's history. Without `searchQuery`, it is the newest page. */
export const CHAT_MESSAGES_GET_START = defineAction<{ userRefInterlocutor: string }>('CHAT_MESSAGES_GET_START');
export const CHAT_MESSAGES_GET_SUCCESS = defineAction<{
  messages: ChatMessage[];
  searchQuery?: string | null;
  searchQueryNext?: string | null;
  userRefInterlocutor: string;
  userRefOwner: string;
}>('CHAT_MESSAGES_GET_SUCCESS');

/** Adds a message to the outbox. */
export const CHAT_MESSAGE_SEND = defineAction<{ message: ChatMessageToSend }>('CHAT_MESSAGE_SEND');
/** The file of the message is uploaded. */
export const CHAT_MESSAGE_UPLOADED = defineAction<{ messageTempId: string; attachment: ChatAttachment }>(
  'CHAT_MESSAGE_UPLOADED',
);
export const CHAT_MESSAGE_SEND_AGAIN = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_SEND_AGAIN');
export const CHAT_MESSAGE_TO_SEND_FAILED = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_TO_SEND_FAILED');
export const CHAT_MESSAGE_TO_SEND_DELETE = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_TO_SEND_DELETE');
