import type { ReactElement } from 'react';
import type { LoadState } from '@/data/hooks/useLoad';
import { FlatListWindowScroller, type FlatListWindowScrollerProps } from '@/ui/pages/FlatListWindowScroller';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';

interface VisitorListProps<Item> {
  load: LoadState;
  items: Item[];
  renderRow: (item: Item) => ReactElement;
  ListEmptyComponent: ReactElement;
  onEndReached?: () => void;
  onViewableItemsChanged?: FlatListWindowScrollerProps<Item>['onViewableItemsChanged'];
  ListFooterComponent?: ReactElement | null;
}

/** A virtualized list of visits, visit requests or contacts. */
export function VisitorList<Item>({ load, items, renderRow, ...listProps }: VisitorListProps<Item>) {
  return (
    <PageLoadGate load={load} record={items}>
      {() => (
        <FlatListWindowScroller
          {...listProps}
          items={items}
          rowHeight={BUTTON_FULL_WITH_PHOTO_HEIGHT}
          renderRow={({ item }) => renderRow(item)}
          contentContainerStyle={{ paddingBottom: FAB_CLEARANCE }}
        />
      )}
    </PageLoadGate>
  );
}

const FAB_CLEARANCE = 88;
