import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { PageSightContext } from '@/ui/pages/usePageSight';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { BUTTON_FULL_ANDROID_HEIGHT } from './rowHeights';

interface RowsInSightProps {
  /** How many rows there are. */
  count: number;
  /** They are drawn from the start. */
  isFirst: boolean;
  gap?: number;
  renderRows: () => ReactNode;
}

/** A few rows of a long list, which leave the page while they are out of sight: room as high as they are stays. */
export function RowsInSight({ count, isFirst, gap = 0, renderRows }: RowsInSightProps) {
  const watchPage = use(PageSightContext);
  const place = useRef<View>(null);
  const hasFocus = useRef(false);
  const [emptyHeight, setEmptyHeight] = useState(
    isFirst ? undefined : count * (scaleWithText(BUTTON_FULL_ANDROID_HEIGHT) + gap),
  );

  useEffect(
    () =>
      watchPage?.((page) => {
        const rows = place.current?.getBoundingClientRect();
        if (!rows || page.height === 0) return;
        // A page more on both sides, for whoever scrolls fast or goes from row to row with a screen reader.
        const isNear = rows.bottom > page.top - page.height && rows.top < page.bottom + page.height;
        setEmptyHeight(isNear || hasFocus.current ? undefined : rows.height);
      }),
    [watchPage],
  );

  return (
    <View
      ref={place}
      onFocus={() => {
        hasFocus.current = true;
      }}
      onBlur={() => {
        hasFocus.current = false;
      }}
      style={emptyHeight === undefined ? { gap } : { height: emptyHeight }}
    >
      {emptyHeight === undefined && renderRows()}
    </View>
  );
}
