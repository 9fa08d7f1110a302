import type { ReactElement, ReactNode } from 'react';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import { useNow } from '@/data/hooks/useClock';
import type { Load } from '@/data/hooks/useLoad';
import type { Payer } from '@/data/records/payer';
import { FlatListWindowScroller } from '@/ui/pages/FlatListWindowScroller';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { PageLadder } from '@/ui/pages/PageLadder';
import { BUTTON_3_LINES_HEIGHT, BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { PartLoad } from '@/ui/sections/PartLoad';
import { getColumnWidths } from '../rules/columns';
import type { Search, SortBy } from '../rules/order';
import { ColumnWidthsContext } from './ColumnWidthsContext';
import { TableHeader } from './TableHeader';
import { useIsTable } from './useIsTable';

/** How a list of the community is looked at. */
export interface ListView {
  load: Load;
  searchValue: string | undefined;
  sortBy: SortBy;
  onSortByTap: (column: string) => void;
}

interface CommunityListProps<Item> extends ListView {
  /** By name. */
  items: Item[];
  /** Finds and sorts. */
  getItems: (search: Search<Item>) => Item[];
  renderRow: (item: Item) => ReactNode;
  /** Where there is nothing to find. */
  empty: ReactElement;
  areCompanies?: boolean;
  isNonmembers?: boolean;
}

/** Companies or members, who may be thousands. */
export function CommunityList<Item extends Payer>({
  load,
  items,
  getItems,
  searchValue,
  sortBy,
  onSortByTap,
  renderRow,
  empty,
  areCompanies = false,
  isNonmembers = false,
}: CommunityListProps<Item>) {
  const { organization, isAdmin } = usePlace();
  const isTable = useIsTable();
  const found = getItems({ items, searchValue, sortBy, now: useNow() });

  return (
    <PageLadder load={load} record={items}>
      {() => (
        <ColumnWidthsContext value={isTable ? getColumnWidths(organization, items) : undefined}>
          <FlatListWindowScroller
            items={found}
            areRowsReused
            rowHeight={isAdmin && !isTable ? BUTTON_3_LINES_HEIGHT : BUTTON_FULL_WITH_PHOTO_HEIGHT}
            renderRow={({ item }) => renderRow(item)}
            ListHeaderComponent={
              isTable ? <TableHeader {...{ sortBy, onSortByTap, areCompanies, isNonmembers }} /> : null
            }
            // The viewer and their company are always among those that are stored.
            ListFooterComponent={items.length < 2 ? <PartLoad load={load} /> : null}
            ListEmptyComponent={isStringTrimmedEmpty(searchValue) ? empty : <PageBodyNothingFound />}
            contentContainerStyle={{ paddingBottom: isAdmin ? ROOM_FOR_BUTTON : 8 }}
          />
        </ColumnWidthsContext>
      )}
    </PageLadder>
  );
}

const ROOM_FOR_BUTTON = 88;
