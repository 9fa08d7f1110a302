import { type ReactNode, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { PageSightContext } from '@/ui/pages/usePageSight';
import { BUTTON_FULL_ANDROID_HEIGHT } from './rowHeights';

/** So many rows come and go together. */
export const BATCH_LENGTH = 20;

interface LongRowsProps<Item> {
  items: readonly Item[];
  gap?: number;
  renderRows: (items: readonly Item[]) => ReactNode;
}

/** The rows of a long list on a page that scrolls: only those in sight are drawn, or near it. */
export function LongRows<Item>({ items, gap = 0, renderRows }: LongRowsProps<Item>) {
  // The first rows tell how high the others will be.
  const [rowHeight, setRowHeight] = useState<number>();

  return Array.from({ length: Math.ceil(items.length / BATCH_LENGTH) }, (_, index) => {
    const batch = items.slice(index * BATCH_LENGTH, (index + 1) * BATCH_LENGTH);
    const gaps = (batch.length - 1) * gap;
    return (
      <Batch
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

interface BatchProps {
  /** Drawn from the start. */
  isFirst: boolean;
  /** Until it has been drawn. */
  expectedHeight: number;
  gap: number;
  onFirstLayout: (height: number) => void;
  renderRows: () => ReactNode;
}

/** Rows that leave the page while they are out of sight: room as high as they are stays. */
function Batch({ isFirst, expectedHeight, gap, onFirstLayout, renderRows }: BatchProps) {
  const pageSight = use(PageSightContext);
  const place = useRef<View>(null);
  const hasFocus = useRef(false);
  const [isDrawn, setDrawn] = useState(isFirst);
  const [height, setHeight] = useState<number>();

  useEffect(() => {
    const rows = place.current;
    return rows ? pageSight?.watchRows(rows, (isNear) => setDrawn(isNear || hasFocus.current)) : undefined;
  }, [pageSight]);
  useLayoutEffect(() => {
    if (isDrawn) pageSight?.keepPlace();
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
