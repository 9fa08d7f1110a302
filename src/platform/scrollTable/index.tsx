import { createContext, useContext, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import type { ScrollTableProps, StickyContentProps } from './types';

/** Horizontal scroll offset of the surrounding table. */
const ScrollOffsetContext = createContext(new Animated.Value(0));

/**
 * Table that scrolls in both directions, with a fixed header row and first column. These are moved by native
 * animations, so that scrolling runs no JavaScript.
 */
export function ScrollTable({
  ref,
  backgroundColor,
  header,
  headerHeight,
  side,
  sideWidth,
  corner,
  getStart,
  onScrollEnd,
  onScrollRows,
  width,
  height,
  children,
}: ScrollTableProps) {
  const columns = useRef<ScrollView>(null);
  const rows = useRef<ScrollView>(null);
  const visibleWidth = useRef(0);
  // Approximate start position for the first frame; corrected in `onLayout`, once the sizes are known.
  const [start] = useState(getStart);
  const [left] = useState(() => new Animated.Value(start.x));
  const [top] = useState(() => new Animated.Value(start.y ?? 0));

  const scrollToStart = (animated: boolean) => {
    const { x, y } = getStart();
    columns.current?.scrollTo({ x, animated });
    if (y !== undefined) rows.current?.scrollTo({ y, animated });
  };
  useImperativeHandle(ref, () => ({ scrollToStart: () => scrollToStart(true) }));

  const handleScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onScrollEnd?.(nativeEvent.contentOffset.x);

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width === visibleWidth.current) return;
    visibleWidth.current = layout.width;
    scrollToStart(false);
  };

  return (
    <View style={[styles.container, { backgroundColor }]}>
      <View style={{ width: sideWidth }}>
        <View style={{ height: headerHeight }}>{corner}</View>
        <View style={styles.window}>
          <Animated.View style={[{ height, transform: [{ translateY: Animated.multiply(top, -1) }] }, styles.filling]}>
            {side}
          </Animated.View>
        </View>
      </View>
      <Animated.ScrollView
        ref={columns}
        horizontal
        contentOffset={{ x: start.x, y: 0 }}
        bounces={false}
        onLayout={onLayout}
        onScrollEndDrag={handleScrollEnd}
        onMomentumScrollEnd={handleScrollEnd}
        scrollEventThrottle={1}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: left } } }], { useNativeDriver: true })}
      >
        <View style={{ width }}>
          <View style={{ height: headerHeight }}>{header}</View>
          <Animated.ScrollView
            ref={rows}
            contentOffset={{ x: 0, y: start.y ?? 0 }}
            contentContainerStyle={styles.filling}
            bounces={false}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={1}
            onScroll={Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: top } } }], {
              useNativeDriver: true,
              listener: onScrollRows && (({ nativeEvent }) => onScrollRows(nativeEvent.contentOffset.y)),
            })}
          >
            <View style={{ flexGrow: 1, minHeight: height }}>
              <ScrollOffsetContext value={left}>{children}</ScrollOffsetContext>
            </View>
          </Animated.ScrollView>
        </View>
      </Animated.ScrollView>
    </View>
  );
}

export function StickyContent({ left, width, children }: StickyContentProps) {
  const scrolled = useContext(ScrollOffsetContext);
  const [ownWidth, setOwnWidth] = useState(width);
  const room = Math.max(0, width - ownWidth);
  const translateX = scrolled.interpolate({
    inputRange: [left, left + room],
    outputRange: [0, room],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => setOwnWidth(layout.width)}
      style={[styles.inView, { transform: [{ translateX }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  window: { flex: 1, overflow: 'hidden' },
  filling: { minHeight: '100%' },
  inView: { alignSelf: 'flex-start', maxWidth: '100%' },
});
