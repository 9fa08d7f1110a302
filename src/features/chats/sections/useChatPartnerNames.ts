import { useIntl } from 'react-intl';
import { useSelectorChats } from '@/data/selectors/chats';
import { getDisambiguatedNames } from '@/data/texts/names';

/** Returns the names of all chat partners by user id. Identical names get the email address or company added. */
export function useChatPartnerNames() {
  const people = useSelectorChats().map(({ userInterlocutor, userRefInterlocutor }) => ({
    id: userRefInterlocutor,
    user: userInterlocutor,
  }));
  return getDisambiguatedNames(useIntl(), people);
}
