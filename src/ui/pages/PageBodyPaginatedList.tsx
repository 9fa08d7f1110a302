import type { ReactElement } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import type { FetchPage } from '@/data/api/createPageFetcher';
import type { PaginatedList } from '@/data/hooks/usePaginatedList';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { ListFooterLoading } from './ListFooterLoading';
import { PageBodyNoData } from './PageBodyNoData';
import { PageLoadGate } from './PageLoadGate';
import { usePaginatedListWithRefresh } from './usePaginatedListWithRefresh';

/** Definition of a history, such as bookings, tickets, orders or transactions. Each feature has its own. */
export interface PaginatedListDefinition<Item extends { id: string | number }, Filters> {
  fetchPage: FetchPage<Item, Filters>;
  /** Sorts all rows, for histories whose pages may overlap. By default, rows keep the order of the server. */
  sort?: (items: Item[]) => Item[];
  /** Renders a row, which must have the height of three lines. */
  renderRow: (item: Item, list: PaginatedList<Item>) => ReactElement;
  /**
   * Whether the rows open pages that change the records. If so, the visible rows are refetched when the user returns.
   */
  refetchesOnReturn?: boolean;
  emptyText: MessageDescriptor;
  /** Shown if the request for the first page never reached the server. */
  failedText: MessageDescriptor;
}

interface PageBodyPaginatedListProps<Item extends { id: string | number }, Filters>
  extends PaginatedListDefinition<Item, Filters> {
  /** Filters of the request, such as the user and the location. */
  filters: Filters;
}

/** Page with a paginated history. */
export function PageBodyPaginatedList<Item extends { id: string | number }, Filters>({
  fetchPage,
  filters,
  sort,
  renderRow,
  refetchesOnReturn = false,
  emptyText,
  failedText,
}: PageBodyPaginatedListProps<Item, Filters>) {
  const intl = useIntl();
  const { list, onViewableItemsChanged } = usePaginatedListWithRefresh(
    async (...args: Parameters<typeof fetchPage>) => {
      const page = await fetchPage(...args);
      animateEaseInEaseOutIOS();
      return page;
    },
    filters,
    refetchesOnReturn,
  );
  // Keep showing the empty state while an empty list is refetched.
  const load = { ...list, isLoading: list.isLoading && !list.isRefreshing, reload: list.refresh };

  return (
    <SectionGroupFlatList
      items={sort ? sort(list.items) : list.items}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => renderRow(item, list)}
      onEndReached={list.loadNext}
      onViewableItemsChanged={onViewableItemsChanged}
      ListEmptyComponent={
        <PageLoadGate load={load} record={[]} connectionErrorText={intl.formatMessage(failedText)}>
          {() => <PageBodyNoData text={intl.formatMessage(emptyText)} />}
        </PageLoadGate>
      }
      ListFooterComponent={list.hasNextPage ? <ListFooterLoading {...list} /> : null}
    />
  );
}
