import { type ReactNode, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import type { SupportedWidgetItem } from '@/features/locations/rules/getSupportedWidgetItems';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { Row } from '@/ui/rows/Rows';
import { DOT_SIZE, PaginationDotNative } from './PaginationDotNative';

interface WidgetCarouselProps {
  items: SupportedWidgetItem[];
  renderItem: (item: SupportedWidgetItem['item']) => ReactNode;
}

export function WidgetCarousel({ items, renderItem }: WidgetCarouselProps) {
  const pageWidth = usePageWidth();
  const [activeIndex, setActiveIndex] = useState(0);
  // Render the first card immediately, and all others afterwards.
  const renderedCount = useDeferredValue(items.length, 1);

  const scroller = useRef<ScrollView>(null);

  const returnToCard = useEffectEvent((width: number) =>
    scroller.current?.scrollTo({ x: activeIndex * width, animated: false }),
  );
  useEffect(() => returnToCard(pageWidth), [pageWidth]);

  const followSwipe = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveIndex(Math.round(nativeEvent.contentOffset.x / pageWidth));

  // If there isn't enough space for all dots, only show those near the current card.
  const dotCount = Math.min(items.length, Math.floor((pageWidth - 2 * DOTS_MARGIN) / (DOT_SIZE + DOT_GAP)));
  const firstDot = Math.max(0, Math.min(activeIndex - Math.floor(dotCount / 2), items.length - dotCount));

  return (
    <View style={styles.container}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={followSwipe}
      >
        {items.slice(0, renderedCount).map(({ key, item }) => (
          <Row key={key} item={item} render={renderItem} />
        ))}
      </ScrollView>
      {renderedCount > 1 && (
        <View style={styles.dots}>
          {items.slice(firstDot, firstDot + dotCount).map(({ key }, index) => (
            <PaginationDotNative key={key} isActive={firstDot + index === activeIndex} />
          ))}
        </View>
      )}
    </View>
  );
}

const DOT_GAP = 6;
const DOTS_MARGIN = 32;

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
  dots: {
    position: 'absolute',
    bottom: 8,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: DOT_GAP,
    pointerEvents: 'none',
  },
});
