import { type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import type { FetchPage } from '@/data/api/pageCall';
import { type PagedList, usePagedList } from '@/data/hooks/usePagedList';
import { usePageWakes } from '@/data/hooks/useWakes';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { useScreenReturn } from '@/ui/navigation/useScreenReturn';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { ListFooterLoading } from './ListFooterLoading';
import { PageBodyNoData } from './PageBodyNoData';
import { PageLadder } from './PageLadder';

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
  const list = usePagedList(async (...question: Parameters<typeof fetchPage>) => {
    const page = await fetchPage(...question);
    animateEaseInEaseOutIOS();
    return page;
  }, filters);
  const idsInView = useRef<Item['id'][]>(null);
  const noteRowsInView = ({ viewableItems }: { viewableItems: { item: Item }[] }) => {
    // A page that is covered shows none.
    if (viewableItems.length > 0) idsInView.current = viewableItems.map(({ item }) => item.id);
  };
  // Nobody tells what is in view before a list is scrolled: that is its beginning.
  const updateRowsInView = () => list.update(idsInView.current ?? list.items.slice(0, 1).map(({ id }) => id));
  useScreenReturn(() => {
    if (isChangedBehindRows) updateRowsInView();
  });
  const updateAfterSleep = useEffectEvent(updateRowsInView);
  const wakes = usePageWakes();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the phone showed before it slept is old.
  useEffect(() => updateAfterSleep(), [wakes]);

  return (
    <SectionGroupFlatList
      items={sort ? sort(list.items) : list.items}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => renderRow(item, list)}
      onEndReached={list.loadNext}
      onViewableItemsChanged={noteRowsInView}
      ListEmptyComponent={
        <PageLadder load={{ ...list, reload: list.refresh }} record={[]} failedText={intl.formatMessage(failedText)}>
          {() => <PageBodyNoData text={intl.formatMessage(emptyText)} />}
        </PageLadder>
      }
      ListFooterComponent={list.hasNextPage ? <ListFooterLoading {...list} /> : null}
    />
  );
}
