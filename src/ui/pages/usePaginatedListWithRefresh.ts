import { useEffect, useEffectEvent, useRef } from 'react';
import type { FetchPage } from '@/data/api/createPageFetcher';
import { usePageRefetchKey } from '@/data/hooks/usePageRefetchKey';
import { usePaginatedList } from '@/data/hooks/usePaginatedList';
import { useOnScreenRefocus } from '@/ui/navigation/useOnScreenRefocus';

/**
 * Returns a paginated list whose visible rows are refetched together with the page. With `refetchesOnReturn`, also
 * when the user returns from a page that a row has opened.
 */
export function usePaginatedListWithRefresh<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
  refetchesOnReturn: boolean,
) {
  const list = usePaginatedList(fetchPage, filters);
  const visibleIds = useRef<Item['id'][]>(null);
  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item: Item }[] }) => {
    // A page that is covered by another one has no visible items.
    if (viewableItems.length > 0) visibleIds.current = viewableItems.map(({ item }) => item.id);
  };
  // The visible rows are unknown until the user has scrolled, so refetch the start of the list.
  const updateVisibleRows = () => list.update(visibleIds.current ?? list.items.slice(0, 1).map(({ id }) => id));
  useOnScreenRefocus(() => {
    if (refetchesOnReturn || list.items.length === 0) updateVisibleRows();
  });
  const refetchRowsInView = useEffectEvent(updateVisibleRows);
  const refetchKey = usePageRefetchKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetches whenever the key changes.
  useEffect(() => refetchRowsInView(), [refetchKey]);

  return { list, onViewableItemsChanged };
}
