import { useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Row } from '@/ui/rows/Rows';
import type { FlatListInvertedProps } from './FlatListInverted';

interface InvertedListProps<Item> extends FlatListInvertedProps<Item> {
  paddingVertical: number;
}

/**
 * Inverted list for browsers. There, screen readers and the Tab key follow the order of the DOM, so the items are
 * rendered from top to bottom. `column-reverse` makes the view start at its end, and its scroll positions negative.
 */
export function InvertedList<Item>({
  ref,
  data,
  keyExtractor,
  renderRow,
  onEndReached,
  paddingVertical,
}: InvertedListProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) => scroller.current?.scrollTo({ y: -offset, animated: animated ?? true }),
  }));

  const lookForTop = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (page && page.scrollHeight + page.scrollTop < 2 * page.clientHeight) onEndReached?.();
  };
  // Load more until the items fill the page, because the user can't scroll before.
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
