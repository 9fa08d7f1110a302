import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import type { FlatList } from 'react-native';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import type { User } from '@/data/records/user';
import { useSelectorChat, useSelectorChatCursor } from '@/data/selectors/chats';
import { useSelectorUserRef } from '@/data/selectors/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { announce } from '@/platform/announcements';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { FlatListInverted } from '@/ui/pages/FlatListInverted';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';
import { isLastInGroup } from '../rules/messageTimes';
import { getMessageAccessibilityLabel } from '../rules/spokenMessage';
import { Message } from './Message';

interface MessagesProps {
  /** Sorted by date, the newest first. */
  messages: (ChatMessage | ChatMessageToSend)[];
  userId: string;
  user: User | undefined;
}

/** The list of messages, with the newest at the bottom. Fetches older ones when the user scrolls up. */
export function Messages({ messages, userId, user }: MessagesProps) {
  const chats = useWebSocketChats();
  const userRef = useSelectorUserRef();
  const seenDate = useSelectorChat(userId)?.seenDateInterlocutor;
  const cursor = useSelectorChatCursor(userId);
  useAnnounceNewMessages(messages[0], user);
  // biome-ignore lint/correctness/useExhaustiveDependencies: animates the layout when the number of messages changes.
  useEffect(animateEaseInEaseOutIOS, [messages.length]);

  // Scroll to the user's new message, so that they see whether it was sent.
  const list = useRef<FlatList>(null);
  const [newest] = messages;
  const sentId = newest?.userRefSender === userRef ? newest?.tempId : undefined;
  useEffect(() => {
    if (sentId) list.current?.scrollToOffset({ offset: 0 });
  }, [sentId]);

  const searchQuery = cursor?.isLoading ? undefined : cursor?.searchQueryNext;
  const loadOlder = () => chats.send({ action: 'getMessages', searchQuery, userRefInterlocutor: userId });

  return (
    <FlatListInverted
      ref={list}
      data={messages}
      keyExtractor={(message) => message.tempId ?? (message as ChatMessage).id}
      onEndReached={searchQuery ? loadOlder : undefined}
      renderRow={({ item, index }) => {
        const isOwn = item.userRefSender === userRef;
        const newer = messages[index - 1];
        const isSeen =
          isOwn &&
          !newer &&
          'id' in item &&
          Boolean(seenDate) &&
          Date.parse(seenDate ?? '') > Date.parse(item.createDate);
        return (
          <Message
            message={item}
            userSender={isOwn ? undefined : user}
            isOwn={isOwn}
            isSeen={isSeen}
            isLastInChat={!newer}
            isLastInGroup={isLastInGroup(item, newer)}
          />
        );
      }}
    />
  );
}

/** Announces new messages of the other user to screen readers while the conversation is open. */
function useAnnounceNewMessages(newest: ChatMessage | ChatMessageToSend | undefined, user: User | undefined) {
  const intl = useIntl();
  const isFocused = useIsFocused();
  const date = newest?.createDate ?? '';
  const lastDate = useRef(date);

  const announceNewest = useEffectEvent(() => {
    const isFromOther = newest?.userRefSender === user?.id;
    // After the newest message was deleted, `newest` is an older one. Don't announce that.
    if (newest && isFocused && isFromOther && Date.parse(date) > Date.parse(lastDate.current))
      announce(getMessageAccessibilityLabel(intl, newest, getUserFullNameOrDeleted({ intl, user })));
    lastDate.current = date;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new message, as their dates differ.
  useEffect(() => announceNewest(), [date]);
}
