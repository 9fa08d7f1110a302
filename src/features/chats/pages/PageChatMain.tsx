import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelectorChat } from '@/data/selectors/chats';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUser } from '@/data/selectors/user';
import { useSelectorUserById } from '@/data/selectors/users';
import type { PageProps } from '@/ui/navigation/createScreen';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { Conversation } from '../sections/Conversation';
import { HeaderForPageChat } from '../sections/HeaderForPageChat';

export default function PageChatMain({ route }: PageProps<'/suite/chats/:userId'>) {
  const { userId } = route.params;
  useTrackAmplitudePageOpenEvent('Chat Main Opened');
  const viewer = useSelectorUser();
  const { chatsEnabled } = useSelectorNetwork();
  const chat = useSelectorChat(userId);
  const knownUser = useSelectorUserById(userId);
  // The user record in the chat may be older than the block, and so doesn't contain it.
  const user = chat && !knownUser?.blocked ? chat.userInterlocutor : knownUser;

  const getBody = () => {
    if (!viewer) return <PageBodyLoginRequired />;
    return chatsEnabled && userId !== viewer.id ? (
      <Conversation userId={userId} user={user} />
    ) : (
      <PageBodyErrorNoPermission />
    );
  };
  return (
    <>
      <HeaderForPageChat userId={userId} user={user} />
      {getBody()}
    </>
  );
}
