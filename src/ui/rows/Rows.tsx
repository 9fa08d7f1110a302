import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';

interface RowsProps<Item> {
  items: readonly Item[];
  children: (item: Item) => ReactNode;
}

/** The rows of a list, one for each record. */
export function Rows<Item extends { id: string | number }>({ items, children }: RowsProps<Item>) {
  return items.map((item) => <Row key={item.id} render={() => children(item)} />);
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
