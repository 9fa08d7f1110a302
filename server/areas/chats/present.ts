import type { Chat } from '@/data/records/chat';
import { getConversationKeyOfChat, getConversationKeyOfMessage } from '@/data/records/conversations';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { hasBlocked, presentUser } from '../../people';

/** What two people wrote to each other, the oldest first. */
export function getConversation({ chatMessages }: Data, userRefOwner: string, userRefInterlocutor: string) {
  const conversation = getConversationKeyOfChat({ userRefOwner, userRefInterlocutor });
  return chatMessages.filter((message) => getConversationKeyOfMessage(message) === conversation);
}

/** The conversation with somebody as the viewer sees it. Nobody writes to who has blocked them, whatever they lead. */
export function presentChat(asking: RequestContext, interlocutorRef: string): Chat {
  const userRef = asking.viewer?.userRef ?? '';
  const isClosed = hasBlocked(asking.data, interlocutorRef, userRef);
  const getSeenDate = (by: string, of: string) =>
    asking.data.chatViews.find((view) => view.userRef === by && view.interlocutorRef === of)?.date ?? null;
  return {
    userRefOwner: userRef,
    userRefInterlocutor: interlocutorRef,
    userInterlocutor: isClosed ? { id: interlocutorRef, restricted: true } : presentUser(asking, interlocutorRef),
    seenDateOwner: getSeenDate(userRef, interlocutorRef),
    seenDateInterlocutor: getSeenDate(interlocutorRef, userRef),
  };
}
