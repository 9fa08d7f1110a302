import type { ReactElement } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { usePlace } from '@/data/hooks/place';
import { usePagedList } from '@/data/hooks/usePagedList';
import { useAppDispatch } from '@/data/store/hooks';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import type { SectionNoDataProps } from '@/ui/pages/SectionNoData';
import type { PageOfLocation } from '../api/allPages';
import { VisitorList } from './VisitorList';

interface SceneAllProps<Item> {
  fetchPage: StoreCall<PageOfLocation, { payload: { searchQueryNext?: string | null } }>;
  /** Those in the store, where the pages arrive: what changes on other screens shows here too. */
  items: Item[];
  renderRow: (item: Item) => ReactElement;
  empty: SectionNoDataProps;
}

/** All that a location has of one kind, page by page. */
export function SceneAll<Item>({ fetchPage, items, renderRow, empty }: SceneAllProps<Item>) {
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  const { loadNext, refresh, ...load } = usePagedList<never, { organizationId: string }>(
    async (filters, searchQueryNext) => {
      const { payload } = await dispatch(fetchPage({ ...filters, searchQueryNext }));
      return { items: [], searchQueryNext: payload.searchQueryNext };
    },
    { organizationId: organization.id },
  );

  return (
    <VisitorList
      load={{ ...load, reload: async () => refresh() }}
      items={items}
      renderRow={renderRow}
      onEndReached={loadNext}
      ListEmptyComponent={<PageBodyNoData {...empty} />}
      ListFooterComponent={
        load.hasNextPage || load.isLoading ? <ListFooterLoading {...load} loadNext={loadNext} /> : null
      }
    />
  );
}
