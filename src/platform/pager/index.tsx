import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, View } from 'react-native';
import type { PagerProps } from './types';

/** Horizontal pages to swipe between. */
export function Pager({ ref, index, pages, width, offset, onMove, onSettle }: PagerProps) {
  const scroller = useRef<ScrollView>(null);
  const [start] = useState({ x: index * width, y: 0 });

  const scrollToPage = (page: number) => scroller.current?.scrollTo({ x: page * width });
  useImperativeHandle(ref, () => ({ scrollToPage }));

  const widthBefore = useRef(width);
  const showPage = useEffectEvent(() => scrollToPage(index));
  useEffect(() => {
    if (widthBefore.current !== width) showPage();
    widthBefore.current = width;
  }, [width]);

  return (
    <Animated.ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentOffset={start}
      scrollEventThrottle={1}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true })}
      onScrollBeginDrag={onMove}
      onMomentumScrollEnd={({ nativeEvent }) => onSettle(Math.round(nativeEvent.contentOffset.x / width))}
    >
      {pages.map(({ key, content }, page) => (
        <View key={key} aria-hidden={page !== index} style={[styles.page, { width }]}>
          {content}
        </View>
      ))}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
});
