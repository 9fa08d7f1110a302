import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { PageViewportContext } from '@/ui/pages/usePageViewport';
import { ROWS_PER_BATCH, VirtualizedRows } from './VirtualizedRows';

interface RowsProps<Item> {
  items: readonly Item[];
  /** Between the rows. */
  gap?: number;
  children: (item: Item) => ReactNode;
}

/** The rows of a list, one for each record. On a page that scrolls, thousands of them feel like twenty. */
export function Rows<Item extends { id: string | number }>({ items, gap, children }: RowsProps<Item>) {
  const isPageScrolling = use(PageViewportContext) !== undefined;
  const renderRows = (some: readonly Item[]) => some.map((item) => <Row key={item.id} item={item} render={children} />);

  const isLong = isPageScrolling && items.length > ROWS_PER_BATCH;
  const rows = isLong ? <VirtualizedRows items={items} gap={gap} renderRows={renderRows} /> : renderRows(items);
  return gap === undefined ? rows : <View style={{ gap }}>{rows}</View>;
}

interface RowProps<Item> {
  item: Item;
  /** The row is drawn anew only when this or the item has changed. */
  render: (item: Item) => ReactNode;
}

/**
 * A row that can't be drawn is left out, and reported. The others stay. It comes back with another item: after an update,
 * what is stored may lack something until the server has answered.
 */
export function Row<Item>({ item, render }: RowProps<Item>) {
  return (
    <ErrorBoundary retriesOtherChildren>
      <RowContent item={item} render={render} />
    </ErrorBoundary>
  );
}

/** A boundary catches only what fails in the components inside of it. */
const RowContent = <Item,>({ item, render }: RowProps<Item>) => render(item);
