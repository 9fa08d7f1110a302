import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { PageViewportContext } from '@/ui/pages/usePageViewport';
import { ROWS_PER_BATCH, VirtualizedRows } from './VirtualizedRows';

interface RowsProps<Item> {
  items: readonly Item[];
  /** Space between the rows. */
  gap?: number;
  children: (item: Item) => ReactNode;
}

/** Renders a row for each item. On a scrolling page, long lists are virtualized. */
export function Rows<Item extends { id: string | number }>({ items, gap, children }: RowsProps<Item>) {
  const isPageScrolling = use(PageViewportContext) !== undefined;
  const renderRows = (some: readonly Item[]) => some.map((item) => <Row key={item.id} item={item} render={children} />);

  const isLong = isPageScrolling && items.length > ROWS_PER_BATCH;
  const rows = isLong ? <VirtualizedRows items={items} gap={gap} renderRows={renderRows} /> : renderRows(items);
  return gap === undefined ? rows : <View style={{ gap }}>{rows}</View>;
}

interface RowProps<Item> {
  item: Item;
  /** The row only re-renders when this function or its item has changed. */
  render: (item: Item) => ReactNode;
}

/**
 * Skips a row that fails to render, and reports the error. The other rows stay. Retries when the item has changed,
 * because after an app update, a stored record may lack a field until the server has responded.
 */
export function Row<Item>({ item, render }: RowProps<Item>) {
  return (
    <ErrorBoundary retriesOtherChildren>
      <RowContent item={item} render={render} />
    </ErrorBoundary>
  );
}

/** An error boundary only catches errors of child components, so the row needs a component of its own. */
const RowContent = <Item,>({ item, render }: RowProps<Item>) => render(item);
