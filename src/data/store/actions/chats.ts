import type { Chat } from '@/data/records/chat';
import type { ChatAttachment, ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { defineAction } from '../defineAction';

/** What the chat socket tells. */
export const CHATS_RECEIVED = defineAction<{ chats: Chat[]; messages: ChatMessage[] }>('CHATS_RECEIVED');
export const CHAT_RECEIVED = defineAction<{ chat?: Chat; message?: ChatMessage }>('CHAT_RECEIVED');
export const CHAT_SEEN = defineAction<{ chat?: Chat }>('CHAT_SEEN');
/** A message that was written here carries the `tempId` of its entry in the outbox. */
export const CHAT_MESSAGE_RECEIVED = defineAction<{ chat?: Chat; message?: ChatMessage }>('CHAT_MESSAGE_RECEIVED');
export const CHAT_MESSAGE_DELETE = defineAction<{ messageId: string }>('CHAT_MESSAGE_DELETE');

/** A page of a conversation's history, asked for with `searchQuery`; without one it is the newest page. */
export const CHAT_MESSAGES_GET_START = defineAction<{ userRefInterlocutor: string }>('CHAT_MESSAGES_GET_START');
export const CHAT_MESSAGES_GET_SUCCESS = defineAction<{
  messages: ChatMessage[];
  searchQuery?: string | null;
  searchQueryNext?: string | null;
  userRefInterlocutor: string;
  userRefOwner: string;
}>('CHAT_MESSAGES_GET_SUCCESS');

/** The way of a message through the outbox. */
export const CHAT_MESSAGE_SEND = defineAction<{ message: ChatMessageToSend }>('CHAT_MESSAGE_SEND');
/** Its file is with the server, under the key that the attachment names. */
export const CHAT_MESSAGE_UPLOADED = defineAction<{ messageTempId: string; attachment: ChatAttachment }>(
  'CHAT_MESSAGE_UPLOADED',
);
export const CHAT_MESSAGE_SEND_AGAIN = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_SEND_AGAIN');
export const CHAT_MESSAGE_TO_SEND_FAILED = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_TO_SEND_FAILED');
export const CHAT_MESSAGE_TO_SEND_DELETE = defineAction<{ messageTempId: string }>('CHAT_MESSAGE_TO_SEND_DELETE');
