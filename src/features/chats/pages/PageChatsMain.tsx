import { useFocusEffect } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useNow } from '@/data/hooks/useClock';
import { useSelectorAreChatsLoaded, useSelectorChats } from '@/data/selectors/chats';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { getFailedLabel, isMessageFailed } from '../rules/failedMessages';
import { getChatTime } from '../rules/messageTimes';
import { Button3LinesChat } from '../sections/Button3LinesChat';
import { IconNoMessages } from '../sections/IconNoMessages';
import { useChatPartnerNames } from '../sections/useChatPartnerNames';

const trackChatsOpened = () => trackAmplitudeEvent('Chats Opened');

/** The list of chats. It fetches nothing: the chat WebSocket keeps the store up to date. */
export default function PageChatsMain() {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const { chatsEnabled } = useSelectorNetwork();
  useFocusEffect(trackChatsOpened);

  const getBody = () => {
    if (!userRef) return <PageBodyLoginRequired />;
    return chatsEnabled ? <ChatList /> : <PageBodyErrorNoPermission />;
  };
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Chats' })} />
      {getBody()}
    </>
  );
}

function ChatList() {
  const intl = useIntl();
  const now = useNow();
  const chats = useSelectorChats();
  const areChatsKnown = useSelectorAreChatsLoaded();
  const names = useChatPartnerNames();

  return (
    <SectionGroupFlatList
      items={chats}
      keyExtractor={({ userRefInterlocutor }) => userRefInterlocutor}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item: { messageLast, isUnread, userInterlocutor, userRefInterlocutor: userId } }) => (
        <Button3LinesChat
          href={getPageLink('/suite/chats/:userId', { userId })}
          isUnread={isUnread}
          text={messageLast.attachment?.name ?? messageLast.text}
          name={names.get(userId)}
          photoUrl={userInterlocutor?.photoUrl}
          value={
            isMessageFailed(messageLast)
              ? getFailedLabel(intl)
              : getChatTime(intl, { date: messageLast.createDate, now })
          }
        />
      )}
      ListEmptyComponent={
        areChatsKnown ? (
          <PageBodyNoData
            image={<IconNoMessages />}
            title={intl.formatMessage({ defaultMessage: 'No Chats' })}
            text={intl.formatMessage({ defaultMessage: 'Send someone a message to start a conversation.' })}
          />
        ) : (
          <PageBodyLoading />
        )
      }
    />
  );
}
