import type { Chat } from '@/data/records/chat';
import { compareDates } from '../comparison/sorting';

/** Creates a key that is the same for both users of a conversation. */
const createConversationKey = (one: string, other: string) => (one < other ? `${one}-${other}` : `${other}-${one}`);

export const getConversationKeyOfMessage = (message: { userRefSender: string; userRefReceiver: string }) =>
  createConversationKey(message.userRefSender, message.userRefReceiver);

export const getConversationKeyOfChat = (chat: Pick<Chat, 'userRefOwner' | 'userRefInterlocutor'>) =>
  createConversationKey(chat.userRefOwner, chat.userRefInterlocutor);

/** Sorts messages by date, the oldest first. */
export const getSortedChatMessages = <Message extends { createDate: string }>(messages: Message[]): Message[] =>
  [...messages].sort((one, other) => compareDates(one.createDate, other.createDate));
