import type { ReactElement, ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { LoadState } from '@/data/hooks/useLoad';
import type { Payer } from '@/data/records/payer';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { FlatListWindowScroller } from '@/ui/pages/FlatListWindowScroller';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { BUTTON_3_LINES_HEIGHT, BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { getColumnWidths } from '../rules/columns';
import type { SearchAndSortOptions, SortBy } from '../rules/searchAndSort';
import { ColumnWidthsContext } from './ColumnWidthsContext';
import { TableHeader } from './TableHeader';
import { useIsTableLayout } from './useIsTableLayout';

/** The loading state, search and sort order of a list. */
export interface CommunityListOptions {
  load: LoadState;
  searchValue: string | undefined;
  sortBy: SortBy;
  onSortByTap: (column: string) => void;
}

interface CommunityListProps<Item> extends CommunityListOptions {
  /** Sorted by name. */
  items: Item[];
  /** Searches and sorts the items. */
  getItems: (search: SearchAndSortOptions<Item>) => Item[];
  renderRow: (item: Item) => ReactNode;
  /** Shown if there are no items. */
  empty: ReactElement;
  areCompanies?: boolean;
  areNonmembers?: boolean;
}

/** A virtualized list of companies or members. There may be thousands. */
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
  areNonmembers = false,
}: CommunityListProps<Item>) {
  const { organization, isAdmin } = useOrganizationContext();
  const isTable = useIsTableLayout();
  const found = getItems({ items, searchValue, sortBy, now: useNow() });

  return (
    <PageLoadGate load={load} record={items}>
      {() => (
        <ColumnWidthsContext value={isTable ? getColumnWidths(organization, items) : undefined}>
          <FlatListWindowScroller
            items={found}
            areRowsRecycled
            rowHeight={isAdmin && !isTable ? BUTTON_3_LINES_HEIGHT : BUTTON_FULL_WITH_PHOTO_HEIGHT}
            renderRow={({ item }) => renderRow(item)}
            ListHeaderComponent={
              isTable ? <TableHeader {...{ sortBy, onSortByTap, areCompanies, areNonmembers }} /> : null
            }
            // The store always contains the viewer and their company, so a single item doesn't mean that the list has
            // loaded.
            ListFooterComponent={items.length < 2 ? <SectionLoadStatus load={load} /> : null}
            ListEmptyComponent={isStringTrimmedEmpty(searchValue) ? empty : <PageBodyNothingFound />}
            contentContainerStyle={{ paddingBottom: isAdmin ? FAB_CLEARANCE : 8 }}
          />
        </ColumnWidthsContext>
      )}
    </PageLoadGate>
  );
}

const FAB_CLEARANCE = 88;
