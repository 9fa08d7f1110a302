import { type ComponentType, useContext } from 'react';
import { useIntl } from 'react-intl';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { SearchLoadContext } from './SearchLoadContext';
import { SectionLoadStatus } from './SectionLoadStatus';

interface NothingFoundProps {
  Empty: ComponentType<{ text: string }>;
}

/**
 * Says that a search has no results, also to screen readers. While records are missing, shows the state of their
 * request.
 */
export function NothingFound({ Empty }: NothingFoundProps) {
  const intl = useIntl();
  const load = useContext(SearchLoadContext);
  const isIncomplete = load?.isLoading || load?.error !== undefined;
  const text = intl.formatMessage({ id: 'utils-search-nothing-found', defaultMessage: 'Nothing found.' });
  useAnnouncement(isIncomplete ? undefined : text);
  return load && isIncomplete ? <SectionLoadStatus load={load} /> : <Empty text={text} />;
}
