import type { Ref } from 'react';
import { type FlatList, Platform } from 'react-native';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';
import { InvertedList } from './InvertedList';

export interface FlatListInvertedProps<Item>
  extends Pick<FlatListSafeAreaProps<Item>, 'data' | 'renderRow' | 'onEndReached'> {
  ref?: Ref<Pick<FlatList, 'scrollToOffset'>>;
  keyExtractor: (item: Item) => string;
}

const PADDING = 4;

/** List that starts at the bottom, such as a chat. The first item is the lowest one. */
export function FlatListInverted<Item>({ ref, ...props }: FlatListInvertedProps<Item>) {
  if (Platform.OS === 'web') return <InvertedList {...props} ref={ref} paddingVertical={PADDING} />;
  return (
    <FlatListSafeArea
      {...props}
      ref={ref as Ref<FlatList>}
      // Keep the scroll position when items arrive while the user is reading older ones.
      maintainVisibleContentPosition={{ minIndexForVisible: 1, autoscrollToTopThreshold: 100 }}
      contentContainerStyle={{ paddingTop: PADDING, paddingBottom: PADDING }}
      inverted
    />
  );
}
