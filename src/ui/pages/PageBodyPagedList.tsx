import type { ReactElement } from 'react';
import type { FetchPage } from '@/data/api/pageCall';
import { type PagedList, usePagedList } from '@/data/hooks/usePagedList';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { ListFooterLoading } from './ListFooterLoading';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyNoData } from './PageBodyNoData';

interface PageBodyPagedListProps<Item extends { id: string | number }, Filters> {
  fetchPage: FetchPage<Item, Filters>;
  filters: Filters;
  renderRow: (item: Item, list: PagedList<Item>) => ReactElement;
  emptyText: string;
  /** What shows in place of a first page that could not be read. */
  renderFailure: (retry: () => void) => ReactElement;
  /** A page that fails is the last one. Otherwise it is asked for again when the end comes into view again. */
  isEndedByFailure?: boolean;
}

/** A page made of one list of three-line rows, which the server gives page by page: histories, transactions. */
export function PageBodyPagedList<Item extends { id: string | number }, Filters>({
  fetchPage,
  filters,
  renderRow,
  emptyText,
  renderFailure,
  isEndedByFailure = false,
}: PageBodyPagedListProps<Item, Filters>) {
  const list = usePagedList(async (...question: Parameters<typeof fetchPage>) => {
    const page = await fetchPage(...question);
    animateEaseInEaseOutIOS();
    return page;
  }, filters);

  const renderEmpty = () => {
    if (list.isLoading) return <PageBodyLoading />;
    return list.error ? renderFailure(list.refresh) : <PageBodyNoData text={emptyText} />;
  };

  return (
    <SectionGroupFlatList
      items={list.items}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => renderRow(item, list)}
      onEndReached={isEndedByFailure && list.error ? undefined : list.loadNext}
      ListEmptyComponent={renderEmpty()}
      ListFooterComponent={list.items.length > 0 && list.isLoading ? <ListFooterLoading /> : null}
    />
  );
}
