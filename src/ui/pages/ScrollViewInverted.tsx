import { useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Row } from '@/ui/rows/Rows';
import type { FlatListInvertedProps } from './FlatListInverted';

interface ScrollViewInvertedProps<Item> extends FlatListInvertedProps<Item> {
  paddingVertical: number;
}

/**
 * An inverted list for browsers. These read and go through a page in the order in which it is written: here the last item
 * comes first, in a view that begins at its end, and counts from there.
 */
export function ScrollViewInverted<Item>({
  ref,
  data,
  keyExtractor,
  renderRow,
  onEndReached,
  paddingVertical,
}: ScrollViewInvertedProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) => scroller.current?.scrollTo({ y: -offset, animated: animated ?? true }),
  }));

  const lookForTop = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (page && page.scrollHeight + page.scrollTop < 2 * page.clientHeight) onEndReached?.();
  };
  // A few items don't fill the page yet, and nobody can scroll to ask for more.
  useEffect(lookForTop);

  return (
    <ScrollView
      ref={scroller}
      onScroll={lookForTop}
      scrollEventThrottle={50}
      style={styles.fromEnd}
      contentContainerStyle={{ paddingVertical }}
    >
      {data.map((item, index) => <Row key={keyExtractor(item)} item={{ index, item }} render={renderRow} />).reverse()}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fromEnd: { flex: 1, flexDirection: 'column-reverse' } });
