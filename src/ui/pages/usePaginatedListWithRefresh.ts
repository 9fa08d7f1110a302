import { useEffect, useEffectEvent, useRef } from 'react';
import type { FetchPage } from '@/data/api/createPageFetcher';
import { usePageRefetchKey } from '@/data/hooks/usePageRefetchKey';
import { usePaginatedList } from '@/data/hooks/usePaginatedList';
import { useOnScreenRefocus } from '@/ui/navigation/useOnScreenRefocus';

/**
 * A list that the server gives page by page. What of it is in view is read anew with every page, and where the rows lead to
 * pages that change the records, also when somebody comes back from there.
 */
export function usePaginatedListWithRefresh<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
  isChangedBehindRows: boolean,
) {
  const list = usePaginatedList(fetchPage, filters);
  const idsInView = useRef<Item['id'][]>(null);
  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item: Item }[] }) => {
    // A page that is covered shows none.
    if (viewableItems.length > 0) idsInView.current = viewableItems.map(({ item }) => item.id);
  };
  // Nobody tells what is in view before a list is scrolled: that is its beginning.
  const updateRowsInView = () => list.update(idsInView.current ?? list.items.slice(0, 1).map(({ id }) => id));
  useOnScreenRefocus(() => {
    if (isChangedBehindRows || list.items.length === 0) updateRowsInView();
  });
  const renewRowsInView = useEffectEvent(updateRowsInView);
  const renewals = usePageRefetchKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time what shows is old.
  useEffect(() => renewRowsInView(), [renewals]);

  return { list, onViewableItemsChanged };
}
