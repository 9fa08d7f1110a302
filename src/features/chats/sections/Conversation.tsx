import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import type { User } from '@/data/records/user';
import { useSelectorChatMessages } from '@/data/selectors/chats';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';
import { IconNoMessages } from './IconNoMessages';
import { MessageNewForm } from './MessageNewForm';
import { Messages } from './Messages';
import { useSendMessage } from './useSendMessage';

interface ConversationProps {
  userId: string;
  user: User | undefined;
}

/** What two people wrote, above the bar in which one writes on. */
export function Conversation({ userId, user }: ConversationProps) {
  const chats = useWebSocketChats();
  const { sendText, sendFile, isSendingFile } = useSendMessage({ userId, user });

  useEffect(() => {
    const load = () => {
      chats.send({ action: 'getChat', userRefInterlocutor: userId });
      chats.send({ action: 'getMessages', userRefInterlocutor: userId });
    };
    load();
    return chats.subscribeToOpen(load);
  }, [chats, userId]);

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']}>
      <View style={{ flex: 1 }}>
        <MessagesOrPlaceholder userId={userId} user={user} />
      </View>
      {!user?.restricted && !user?.blocked && (
        <MessageNewForm isLoading={isSendingFile} onText={sendText} onFile={sendFile} />
      )}
    </PageBodySafeAreaViewColumn>
  );
}

function MessagesOrPlaceholder({ userId, user }: ConversationProps) {
  const intl = useIntl();
  const messages = useSelectorChatMessages(userId);

  if (user?.restricted)
    return <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'The user is not available.' })} />;
  if (user?.blocked) return <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'The user is blocked.' })} />;
  if (messages.length === 0)
    return (
      <PageBodyNoData
        image={<IconNoMessages />}
        title={intl.formatMessage({ defaultMessage: 'No Messages' })}
        text={intl.formatMessage({ defaultMessage: 'Send a message to start a conversation.' })}
      />
    );
  return <Messages messages={messages} userId={userId} user={user} />;
}
