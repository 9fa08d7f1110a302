import type { Chat } from '@/data/records/chat';
import { compareDates } from './sorting';

/** The same for both directions between two people. */
const getKey = (one: string, other: string) => (one < other ? `${one}-${other}` : `${other}-${one}`);

export const getMessageConversation = (message: { userRefSender: string; userRefReceiver: string }) =>
  getKey(message.userRefSender, message.userRefReceiver);

export const getChatConversation = (chat: Pick<Chat, 'userRefOwner' | 'userRefInterlocutor'>) =>
  getKey(chat.userRefOwner, chat.userRefInterlocutor);

/** The oldest first. */
export const getSortedChatMessages = <Message extends { createDate: string }>(messages: Message[]): Message[] =>
  [...messages].sort((one, other) => compareDates(one.createDate, other.createDate));
