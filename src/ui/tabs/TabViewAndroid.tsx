import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Pager } from '@/platform/pager';
import type { PagerHandle } from '@/platform/pager/types';
import { IsTabInViewContext } from './IsTabInViewContext';
import { TabBarAndroid } from './TabBarAndroid';
import type { TabItem } from './tabItem';

interface TabViewProps<Item extends TabItem> {
  /**
   * Index of the visible tab. Update it in `onIndexChange`. The parent can also change it, for example when a link
   * opens another tab.
   */
  selectedIndex: number;
  initialWidth: number;
  items: readonly Item[];
  renderScene: (scene: { item: Item }) => ReactNode;
  onIndexChange: (index: number) => void;
}

/** Tab bar with pages. Its indicator follows the finger when the user swipes between them. */
export function TabViewAndroid<Item extends TabItem>({
  selectedIndex,
  initialWidth,
  items,
  renderScene,
  onIndexChange,
}: TabViewProps<Item>) {
  const pager = useRef<PagerHandle>(null);
  const [width, setWidth] = useState(initialWidth);
  const [index, setIndex] = useState(selectedIndex);
  const [offset] = useState(() => new Animated.Value(selectedIndex * initialWidth));
  const reportedIndex = useRef(selectedIndex);

  const change = (next: number) => {
    if (next === index) return;
    setIndex(next);
    reportedIndex.current = next;
    onIndexChange(next);
  };

  useEffect(() => {
    if (selectedIndex === reportedIndex.current) return;
    reportedIndex.current = selectedIndex;
    setIndex(selectedIndex);
    pager.current?.scrollToPage(selectedIndex);
  }, [selectedIndex]);

  return (
    <View style={styles.container} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <TabBarAndroid
        items={items}
        selectedIndex={index}
        offset={offset}
        width={width}
        onChange={(next) => {
          pager.current?.scrollToPage(next);
          requestAnimationFrame(() => change(next));
        }}
      />
      <Pager
        ref={pager}
        index={index}
        pages={items.map((item, page) => ({
          key: item.value,
          content: <IsTabInViewContext value={page === index}>{renderScene({ item })}</IsTabInViewContext>,
        }))}
        width={width}
        offset={offset}
        onSettle={change}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
});
