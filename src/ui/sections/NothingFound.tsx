import { type ComponentType, useContext } from 'react';
import { useIntl } from 'react-intl';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { PartLoad } from './PartLoad';
import { SearchLoadContext } from './SearchLoadContext';

interface NothingFoundProps {
  Empty: ComponentType<{ text: string }>;
}

/** Says that a search has no results, also to screen readers. While records are missing, shows the state of their request. */
export function NothingFound({ Empty }: NothingFoundProps) {
  const intl = useIntl();
  const load = useContext(SearchLoadContext);
  const isIncomplete = load?.isLoading || load?.error !== undefined;
  const text = intl.formatMessage({ id: 'utils-search-nothing-found', defaultMessage: 'Nothing found.' });
  useAnnouncement(isIncomplete ? undefined : text);
  return load && isIncomplete ? <PartLoad load={load} /> : <Empty text={text} />;
}
