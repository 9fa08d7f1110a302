import { type ReactNode, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { PageViewportContext } from '@/ui/pages/usePageViewport';
import { BUTTON_FULL_ANDROID_HEIGHT } from './rowHeights';

/** So many rows come and go together. */
export const ROWS_PER_BATCH = 20;

interface VirtualizedRowsProps<Item> {
  items: readonly Item[];
  gap?: number;
  renderRows: (items: readonly Item[]) => ReactNode;
}

/** The rows of a long list on a page that scrolls: only those in sight are drawn, or near it. */
export function VirtualizedRows<Item>({ items, gap = 0, renderRows }: VirtualizedRowsProps<Item>) {
  // The first rows tell how high the others will be.
  const [rowHeight, setRowHeight] = useState<number>();

  return Array.from({ length: Math.ceil(items.length / ROWS_PER_BATCH) }, (_, index) => {
    const batch = items.slice(index * ROWS_PER_BATCH, (index + 1) * ROWS_PER_BATCH);
    const gaps = (batch.length - 1) * gap;
    return (
      <RowBatch
        // biome-ignore lint/suspicious/noArrayIndexKey: a batch is a place on the page, whatever stands there.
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
  /** Drawn from the start. */
  isFirst: boolean;
  /** Until it has been drawn. */
  expectedHeight: number;
  gap: number;
  onFirstLayout: (height: number) => void;
  renderRows: () => ReactNode;
}

/** Rows that leave the page while they are out of sight: room as high as they are stays. */
function RowBatch({ isFirst, expectedHeight, gap, onFirstLayout, renderRows }: RowBatchProps) {
  const pageSight = use(PageViewportContext);
  const place = useRef<View>(null);
  const hasFocus = useRef(false);
  const [isDrawn, setDrawn] = useState(isFirst);
  const [height, setHeight] = useState<number>();

  useEffect(() => {
    const rows = place.current;
    return rows ? pageSight?.observeRows(rows, (isNear) => setDrawn(isNear || hasFocus.current)) : undefined;
  }, [pageSight]);
  useLayoutEffect(() => {
    if (isDrawn) pageSight?.restoreScrollAnchor();
  }, [pageSight, isDrawn]);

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
