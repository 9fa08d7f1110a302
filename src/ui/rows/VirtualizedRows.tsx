import { type ReactNode, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { PageViewportContext } from '@/ui/pages/usePageViewport';
import { BUTTON_FULL_ANDROID_HEIGHT } from './rowHeights';

/** Number of rows that mount and unmount together. */
export const ROWS_PER_BATCH = 20;

interface VirtualizedRowsProps<Item> {
  items: readonly Item[];
  gap?: number;
  renderRows: (items: readonly Item[]) => ReactNode;
}

/** Long list on a scrolling page. Only renders the rows near the viewport. */
export function VirtualizedRows<Item>({ items, gap = 0, renderRows }: VirtualizedRowsProps<Item>) {
  // Measured on the first rows. Used to estimate the height of the other rows.
  const [rowHeight, setRowHeight] = useState<number>();

  return Array.from({ length: Math.ceil(items.length / ROWS_PER_BATCH) }, (_, index) => {
    const batch = items.slice(index * ROWS_PER_BATCH, (index + 1) * ROWS_PER_BATCH);
    const gaps = (batch.length - 1) * gap;
    return (
      <RowBatch
        // biome-ignore lint/suspicious/noArrayIndexKey: a batch is a position in the list, whatever its items are.
        key={index}
        isFirst={index === 0}
        expectedHeight={batch.length * (rowHeight ?? BUTTON_FULL_ANDROID_HEIGHT) + gaps}
        gap={gap}
        onFirstLayout={(height) => setRowHeight((height - gaps) / batch.length)}
        renderRows={() => renderRows(batch)}
      />
    );
  });
}

interface RowBatchProps {
  /** The first batch is rendered immediately. */
  isFirst: boolean;
  /** Estimated height until the rows have been rendered. */
  expectedHeight: number;
  gap: number;
  onFirstLayout: (height: number) => void;
  renderRows: () => ReactNode;
}

/** Rows that unmount while they are far from the viewport. A placeholder keeps their height. */
function RowBatch({ isFirst, expectedHeight, gap, onFirstLayout, renderRows }: RowBatchProps) {
  const viewport = use(PageViewportContext);
  const place = useRef<View>(null);
  const hasFocus = useRef(false);
  const [isDrawn, setDrawn] = useState(isFirst);
  const [height, setHeight] = useState<number>();

  useEffect(() => {
    const rows = place.current;
    return rows ? viewport?.observeRows(rows, (isNear) => setDrawn(isNear || hasFocus.current)) : undefined;
  }, [viewport]);
  useLayoutEffect(() => {
    if (isDrawn) viewport?.restoreScrollAnchor();
  }, [viewport, isDrawn]);

  return (
    <View
      ref={place}
      onLayout={({ nativeEvent }) => {
        if (!isDrawn) return;
        setHeight(nativeEvent.layout.height);
        if (isFirst) onFirstLayout(nativeEvent.layout.height);
      }}
      onFocus={() => {
        hasFocus.current = true;
      }}
      onBlur={() => {
        hasFocus.current = false;
      }}
      style={isDrawn ? { gap } : { height: height ?? expectedHeight }}
    >
      {isDrawn && renderRows()}
    </View>
  );
}
