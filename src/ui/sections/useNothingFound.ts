import { useIntl } from 'react-intl';
import { useAnnouncement } from '@/ui/device/useAnnouncement';

/** What stands in the place of rows when a search finds none. Whoever types and listens hears it. */
export function useNothingFound(): string {
  const intl = useIntl();
  const text = intl.formatMessage({ id: 'utils-search-nothing-found', defaultMessage: 'Nothing found.' });
  useAnnouncement(text);
  return text;
}
