import type { ReactElement } from 'react';
import type { Load } from '@/data/hooks/useLoad';
import { FlatListWindowScroller, type FlatListWindowScrollerProps } from '@/ui/pages/FlatListWindowScroller';
import { PageLadder } from '@/ui/pages/PageLadder';
import { BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';

interface VisitorListProps<Item> {
  load: Load;
  items: Item[];
  renderRow: (item: Item) => ReactElement;
  ListEmptyComponent: ReactElement;
  onEndReached?: () => void;
  onViewableItemsChanged?: FlatListWindowScrollerProps<Item>['onViewableItemsChanged'];
  ListFooterComponent?: ReactElement | null;
}

/** People who come, who ask, or who came. */
export function VisitorList<Item>({ load, items, renderRow, ...listProps }: VisitorListProps<Item>) {
  return (
    <PageLadder load={load} record={items}>
      {() => (
        <FlatListWindowScroller
          {...listProps}
          items={items}
          rowHeight={BUTTON_FULL_WITH_PHOTO_HEIGHT}
          renderRow={({ item }) => renderRow(item)}
          contentContainerStyle={{ paddingBottom: ROOM_FOR_BUTTON }}
        />
      )}
    </PageLadder>
  );
}

const ROOM_FOR_BUTTON = 88;
