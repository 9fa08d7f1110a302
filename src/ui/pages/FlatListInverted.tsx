import type { Ref } from 'react';
import { type FlatList, Platform } from 'react-native';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';
import { ScrollViewInverted } from './ScrollViewInverted';

export interface FlatListInvertedProps<Item>
  extends Pick<FlatListSafeAreaProps<Item>, 'data' | 'renderRow' | 'onEndReached'> {
  ref?: Ref<Pick<FlatList, 'scrollToOffset'>>;
  keyExtractor: (item: Item) => string;
}

const PADDING = 4;

/** A list that grows from the bottom: it opens at its first item there, and its end is at the top. */
export function FlatListInverted<Item>({ ref, ...props }: FlatListInvertedProps<Item>) {
  if (Platform.OS === 'web') return <ScrollViewInverted {...props} ref={ref} paddingVertical={PADDING} />;
  return (
    <FlatListSafeArea
      {...props}
      ref={ref as Ref<FlatList>}
      // Whoever reads further up stays there when something arrives.
      maintainVisibleContentPosition={{ minIndexForVisible: 1, autoscrollToTopThreshold: 100 }}
      contentContainerStyle={{ paddingTop: PADDING, paddingBottom: PADDING }}
      inverted
    />
  );
}
