import { useIntl } from 'react-intl';
import { useSelectorChats } from '@/data/selectors/chats';
import { getDisambiguatedNames } from '@/data/texts/names';

/** What to call those with whom the user has chats, by their ids. */
export function useChatNames() {
  const people = useSelectorChats().map(({ userInterlocutor, userRefInterlocutor }) => ({
    id: userRefInterlocutor,
    user: userInterlocutor,
  }));
  return getDisambiguatedNames(useIntl(), people);
}
