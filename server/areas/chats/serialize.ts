import type { Chat } from '@/data/records/chat';
import { getConversationKeyOfChat, getConversationKeyOfMessage } from '@/data/records/conversations';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { hasBlockedUser, serializeUser } from '../../people';

/** Messages between two users, oldest first. */
export function getConversation({ chatMessages }: Data, userRefOwner: string, userRefInterlocutor: string) {
  const conversation = getConversationKeyOfChat({ userRefOwner, userRefInterlocutor });
  return chatMessages.filter((message) => getConversationKeyOfMessage(message) === conversation);
}

/**
 * The chat from the viewer's perspective. The other user is hidden if they have blocked the viewer, even from
 * administrators.
 */
export function serializeChat(context: RequestContext, interlocutorRef: string): Chat {
  const userRef = context.viewer?.userRef ?? '';
  const isClosed = hasBlockedUser(context.data, interlocutorRef, userRef);
  const getSeenDate = (by: string, of: string) =>
    context.data.readReceipts.find((receipt) => receipt.userRef === by && receipt.interlocutorRef === of)?.date ?? null;
  return {
    userRefOwner: userRef,
    userRefInterlocutor: interlocutorRef,
    userInterlocutor: isClosed ? { id: interlocutorRef, restricted: true } : serializeUser(context, interlocutorRef),
    seenDateOwner: getSeenDate(userRef, interlocutorRef),
    seenDateInterlocutor: getSeenDate(interlocutorRef, userRef),
  };
}
