import { useEffect, useEffectEvent, useRef } from 'react';
import type { FetchPage } from '@/data/api/pageCall';
import { usePagedList } from '@/data/hooks/usePagedList';
import { usePageRenewals } from '@/data/hooks/usePageRenewals';
import { useScreenReturn } from '@/ui/navigation/useScreenReturn';

/**
 * A list that the server gives page by page. What of it is in view is read anew with every page, and where the rows lead to
 * pages that change the records, also when somebody comes back from there.
 */
export function usePagedListInView<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
  isChangedBehindRows: boolean,
) {
  const list = usePagedList(fetchPage, filters);
  const idsInView = useRef<Item['id'][]>(null);
  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item: Item }[] }) => {
    // A page that is covered shows none.
    if (viewableItems.length > 0) idsInView.current = viewableItems.map(({ item }) => item.id);
  };
  // Nobody tells what is in view before a list is scrolled: that is its beginning.
  const updateRowsInView = () => list.update(idsInView.current ?? list.items.slice(0, 1).map(({ id }) => id));
  useScreenReturn(() => {
    if (isChangedBehindRows || list.items.length === 0) updateRowsInView();
  });
  const renewRowsInView = useEffectEvent(updateRowsInView);
  const renewals = usePageRenewals();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time what shows is old.
  useEffect(() => renewRowsInView(), [renewals]);

  return { list, onViewableItemsChanged };
}
