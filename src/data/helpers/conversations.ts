import type { Chat } from '@/data/records/chat';

/** The same for both directions between two people. */
const getKey = (one: string, other: string) => (one < other ? `${one}-${other}` : `${other}-${one}`);

export const getMessageConversation = (message: { userRefSender: string; userRefReceiver: string }) =>
  getKey(message.userRefSender, message.userRefReceiver);

export const getChatConversation = (chat: Pick<Chat, 'userRefOwner' | 'userRefInterlocutor'>) =>
  getKey(chat.userRefOwner, chat.userRefInterlocutor);
