import { type ReactNode, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import type { ShownWidgetItem } from '@/features/locations/rules/getShownWidgetItems';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { Row } from '@/ui/rows/Rows';
import { PaginationDotNative } from './PaginationDotNative';

interface WidgetCarouselProps {
  items: ShownWidgetItem[];
  renderItem: (item: ShownWidgetItem['item']) => ReactNode;
}

/** Shows one card at a time; the others are a swipe away. */
export function WidgetCarousel({ items, renderItem }: WidgetCarouselProps) {
  const pageWidth = usePageWidth();
  const [activeIndex, setActiveIndex] = useState(0);
  // The first card comes with the page, the others right after it.
  const drawnCount = useDeferredValue(items.length, 1);

  const scroller = useRef<ScrollView>(null);

  const returnToCard = useEffectEvent((width: number) =>
    scroller.current?.scrollTo({ x: activeIndex * width, animated: false }),
  );
  useEffect(() => returnToCard(pageWidth), [pageWidth]);

  const followSwipe = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveIndex(Math.round(nativeEvent.contentOffset.x / pageWidth));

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
        {items.slice(0, drawnCount).map(({ key, item }) => (
          <Row key={key} render={() => renderItem(item)} />
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View style={styles.dots}>
          {items.map(({ key }, index) => (
            <PaginationDotNative key={key} isActive={index === activeIndex} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
  dots: {
    position: 'absolute',
    bottom: 8,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
});
