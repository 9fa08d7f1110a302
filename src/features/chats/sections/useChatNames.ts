import { useIntl } from 'react-intl';
import { getNamesInList } from '@/data/helpers/names';
import { useSelectorChats } from '@/data/selectors/chats';

/** What to call those with whom the user has chats, by their ids. */
export function useChatNames() {
  const people = useSelectorChats().map(({ userInterlocutor, userRefInterlocutor }) => ({
    id: userRefInterlocutor,
    user: userInterlocutor,
  }));
  return getNamesInList(useIntl(), people);
}
