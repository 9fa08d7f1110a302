import { useIntl } from 'react-intl';
import { useObservable } from '@/data/hooks/useObservable';
import { needsSearch } from '@/ui/inputs/selectItems';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { HeaderButton } from './headerButtons';

interface SearchableRecord {
  id: string;
  title: string;
}

/**
 * Returns a header button that opens one of many records by its name, or no button if the list is too short for a
 * search.
 */
export function useRecordSearchButtons(
  records: readonly SearchableRecord[],
  getHref: (id: string) => string,
): HeaderButton[] {
  const intl = useIntl();
  const navigation = useNavigation();
  const choice = useObservable({
    items: records.map(({ id, title }) => ({ key: id, value: id, label: title })),
    onSelect: (id: string) => navigation.navigateHref({ href: getHref(id) }),
  });
  if (!needsSearch(records)) return [];

  const find = () => navigation.navigate('ModalSelectItemsNative', { choice });
  return [{ icon: 'search', label: intl.formatMessage({ defaultMessage: 'Search' }), onTap: find }];
}
