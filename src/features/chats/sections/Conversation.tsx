import { useEffect } from 'react';
import { type IntlShape, useIntl } from 'react-intl';
import { View } from 'react-native';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { User } from '@/data/records/user';
import { useSelectorChatCursor, useSelectorChatMessages } from '@/data/selectors/chats';
import { useAppDispatch } from '@/data/store/hooks';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { fetchUserGet } from '../api/fetchUserGet';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';
import { isMessageFailed } from '../rules/failedMessages';
import { IconNoMessages } from './IconNoMessages';
import { MessageNewForm } from './MessageNewForm';
import { Messages } from './Messages';
import { useReportChatAsRead } from './useReportChatAsRead';
import { useSendMessage } from './useSendMessage';

interface ConversationProps {
  userId: string;
  user: User | undefined;
}

/** The messages of two users, above the input for new ones. */
export function Conversation({ userId, user }: ConversationProps) {
  const intl = useIntl();
  const chats = useWebSocketChats();
  const dispatch = useAppDispatch();
  const messages = useSelectorChatMessages(userId);
  // The chat WebSocket doesn't report that the user has blocked the other one, which may be why a message has failed.
  useLatestResponse(() => dispatch(fetchUserGet({ userRef: userId })), {
    userId,
    failedCount: messages.filter(isMessageFailed).length,
  });
  // Report hidden messages as read, too: otherwise, the chat would stay unread.
  useReportChatAsRead(userId, messages.length);
  const { sendText, sendFile } = useSendMessage({ userId, user });

  useEffect(() => {
    const load = () => {
      chats.send({ action: 'getChat', userRefInterlocutor: userId });
      chats.send({ action: 'getMessages', userRefInterlocutor: userId });
    };
    load();
    return chats.subscribeToOpen(load);
  }, [chats, userId]);

  const isHistoryKnown = useSelectorChatCursor(userId)?.searchQueryNext !== undefined;
  const closedText = getChatUnavailableReason(intl, user);
  const isHidden = user?.restricted || user?.blocked;
  // Keep messages that were not sent, so that the user can cancel them.
  const shownMessages = isHidden ? messages.filter((message) => !('id' in message)) : messages;

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']}>
      <View style={{ flex: 1 }}>
        {shownMessages.length > 0 && <Messages messages={shownMessages} userId={userId} user={user} />}
        {shownMessages.length === 0 && closedText && <PageBodyNoData text={closedText} />}
        {shownMessages.length === 0 && !closedText && !isHistoryKnown && <PageBodyLoading />}
        {shownMessages.length === 0 && !closedText && isHistoryKnown && (
          <PageBodyNoData
            image={<IconNoMessages />}
            title={intl.formatMessage({ defaultMessage: 'No Messages' })}
            text={intl.formatMessage({ defaultMessage: 'Send a message to start a conversation.' })}
          />
        )}
      </View>
      {closedText ? (
        shownMessages.length > 0 && <TextUniversalCenterSmallVariant>{closedText}</TextUniversalCenterSmallVariant>
      ) : (
        <MessageNewForm userId={userId} onText={sendText} onFile={sendFile} />
      )}
    </PageBodySafeAreaViewColumn>
  );
}

/** Returns the reason why the user can't send messages to the other one, if there is one. */
function getChatUnavailableReason(intl: IntlShape, user: User | undefined): string | undefined {
  if (user?.restricted) return intl.formatMessage({ defaultMessage: 'The user is not available.' });
  if (user?.blocked) return intl.formatMessage({ defaultMessage: 'The user is blocked.' });
  if (user?.deleteDate)
    return intl.formatMessage({ defaultMessage: 'The user has deleted the account along with their personal data.' });
  return undefined;
}
