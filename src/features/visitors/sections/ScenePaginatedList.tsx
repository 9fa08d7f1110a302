import type { ReactElement } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAppDispatch } from '@/data/store/hooks';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import type { SectionNoDataProps } from '@/ui/pages/SectionNoData';
import { usePaginatedListWithRefresh } from '@/ui/pages/usePaginatedListWithRefresh';
import type { ListPageRequest } from '../api/listPageRequest';
import { VisitorList } from './VisitorList';

interface ScenePaginatedListProps<List extends string, Item> {
  fetchPage: ThunkCreator<ListPageRequest, { payload: { [_ in List]: Item[] } & { searchQueryNext?: string | null } }>;
  /** Field of the response that contains the items. */
  name: List;
  /** The items in the store. They replace the fetched ones, so that changes on other screens are visible. */
  stored: Item[];
  renderRow: (item: Item) => ReactElement;
  empty: SectionNoDataProps;
}

/** A paginated list of a location's visits, visit requests or contacts. */
export function ScenePaginatedList<List extends string, Item extends { id: string }>({
  fetchPage,
  name,
  stored,
  renderRow,
  empty,
}: ScenePaginatedListProps<List, Item>) {
  const dispatch = useAppDispatch();
  const { organization } = useOrganizationContext();
  const { list, onViewableItemsChanged } = usePaginatedListWithRefresh(
    async (filters: { organizationId: string }, searchQueryNext?: string) => {
      const { payload } = await dispatch(fetchPage({ ...filters, searchQueryNext }));
      return { items: payload[name] as Item[], searchQueryNext: payload.searchQueryNext };
    },
    { organizationId: organization.id },
    true,
  );
  const latest = new Map(stored.map((item) => [item.id, item]));

  return (
    <VisitorList
      load={{ ...list, isLoading: list.isLoading && !list.isRefreshing, reload: async () => list.refresh() }}
      items={list.items.length > 0 ? list.items.map((item) => latest.get(item.id) ?? item) : stored}
      renderRow={renderRow}
      onEndReached={list.loadNext}
      onViewableItemsChanged={onViewableItemsChanged}
      ListEmptyComponent={<PageBodyNoData {...empty} />}
      ListFooterComponent={list.hasNextPage || list.isLoading ? <ListFooterLoading {...list} /> : null}
    />
  );
}
