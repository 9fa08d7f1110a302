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

/** What tells one history from another: bookings, tickets, orders, transactions. Each feature defines its own. */
export interface HistoryListDefinition<Item extends { id: string | number }, Filters> {
  fetchPage: FetchPage<Item, Filters>;
  /** The order of all rows, for a history whose pages may overlap; otherwise they stay as they come. */
  sort?: (items: Item[]) => Item[];
  /** Gives a row of three lines. */
  renderRow: (item: Item, list: PaginatedList<Item>) => ReactElement;
  /** The rows lead to pages that change the records: those in view are read anew when somebody comes back from there. */
  isChangedBehindRows?: boolean;
  emptyText: MessageDescriptor;
  /** For a first page that could not be read. */
  failedText: MessageDescriptor;
}

interface PageBodyPaginatedListProps<Item extends { id: string | number }, Filters>
  extends HistoryListDefinition<Item, Filters> {
  /** Whose records, and of which location. */
  filters: Filters;
}

/** A page made of one history, which the server gives page by page. */
export function PageBodyPaginatedList<Item extends { id: string | number }, Filters>({
  fetchPage,
  filters,
  sort,
  renderRow,
  isChangedBehindRows = false,
  emptyText,
  failedText,
}: PageBodyPaginatedListProps<Item, Filters>) {
  const intl = useIntl();
  const { list, onViewableItemsChanged } = usePaginatedListWithRefresh(
    async (...question: Parameters<typeof fetchPage>) => {
      const page = await fetchPage(...question);
      animateEaseInEaseOutIOS();
      return page;
    },
    filters,
    isChangedBehindRows,
  );
  // An empty list is one also while it is read anew.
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
