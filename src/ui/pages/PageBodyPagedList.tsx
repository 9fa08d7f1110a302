import type { ReactElement } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import type { FetchPage } from '@/data/api/pageCall';
import type { PagedList } from '@/data/hooks/usePagedList';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { ListFooterLoading } from './ListFooterLoading';
import { PageBodyNoData } from './PageBodyNoData';
import { PageLadder } from './PageLadder';
import { usePagedListInView } from './usePagedListInView';

/** What tells one history from another: bookings, tickets, orders, transactions. Each feature defines its own. */
export interface History<Item extends { id: string | number }, Filters> {
  fetchPage: FetchPage<Item, Filters>;
  /** The order of all rows, for a history whose pages may overlap; otherwise they stay as they come. */
  sort?: (items: Item[]) => Item[];
  /** Gives a row of three lines. */
  renderRow: (item: Item, list: PagedList<Item>) => ReactElement;
  /** The rows lead to pages that change the records: those in view are read anew when somebody comes back from there. */
  isChangedBehindRows?: boolean;
  emptyText: MessageDescriptor;
  /** For a first page that could not be read. */
  failedText: MessageDescriptor;
}

interface PageBodyPagedListProps<Item extends { id: string | number }, Filters> extends History<Item, Filters> {
  /** Whose records, and of which location. */
  filters: Filters;
}

/** A page made of one history, which the server gives page by page. */
export function PageBodyPagedList<Item extends { id: string | number }, Filters>({
  fetchPage,
  filters,
  sort,
  renderRow,
  isChangedBehindRows = false,
  emptyText,
  failedText,
}: PageBodyPagedListProps<Item, Filters>) {
  const intl = useIntl();
  const { list, onViewableItemsChanged } = usePagedListInView(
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
        <PageLadder load={load} record={[]} failedText={intl.formatMessage(failedText)}>
          {() => <PageBodyNoData text={intl.formatMessage(emptyText)} />}
        </PageLadder>
      }
      ListFooterComponent={list.hasNextPage ? <ListFooterLoading {...list} /> : null}
    />
  );
}
