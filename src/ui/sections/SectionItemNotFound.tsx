import { useIntl } from 'react-intl';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { SectionEmptyWithHeight } from './SectionEmptyWithHeight';

/** In place of the rows when a search finds none, which whoever types and listens hears. */
export function SectionItemNotFound() {
  const intl = useIntl();
  const text = intl.formatMessage({ defaultMessage: 'Nothing found.' });
  useAnnouncement(text);
  return <SectionEmptyWithHeight text={text} />;
}
