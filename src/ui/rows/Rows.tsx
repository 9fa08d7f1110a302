import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { PageSightContext } from '@/ui/pages/usePageSight';
import { RowsInSight } from './RowsInSight';

interface RowsProps<Item> {
  items: readonly Item[];
  /** Between the rows. */
  gap?: number;
  children: (item: Item) => ReactNode;
}

/** Long lists are drawn so many rows at a time. */
const BATCH_LENGTH = 20;

/** The rows of a list, one for each record. On a page that scrolls, thousands of them feel like twenty. */
export function Rows<Item extends { id: string | number }>({ items, gap, children }: RowsProps<Item>) {
  const isPageScrolling = use(PageSightContext) !== undefined;
  const renderRows = (some: readonly Item[]) => some.map((item) => <Row key={item.id} render={() => children(item)} />);

  const renderBatches = () =>
    Array.from({ length: Math.ceil(items.length / BATCH_LENGTH) }, (_, index) => {
      const batch = items.slice(index * BATCH_LENGTH, (index + 1) * BATCH_LENGTH);
      return (
        <RowsInSight
          // biome-ignore lint/suspicious/noArrayIndexKey: a batch is a place on the page, whatever stands there.
          key={index}
          isFirst={index === 0}
          count={batch.length}
          gap={gap}
          renderRows={() => renderRows(batch)}
        />
      );
    });

  const rows = isPageScrolling && items.length > BATCH_LENGTH ? renderBatches() : renderRows(items);
  return gap === undefined ? rows : <View style={{ gap }}>{rows}</View>;
}

/** A row that can't be drawn is left out, and reported. The others stay. */
export function Row({ render }: RowContentProps) {
  return (
    <ErrorBoundary>
      <RowContent render={render} />
    </ErrorBoundary>
  );
}

interface RowContentProps {
  render: () => ReactNode;
}

/** A boundary catches only what fails in the components inside of it. */
const RowContent = ({ render }: RowContentProps) => render();
