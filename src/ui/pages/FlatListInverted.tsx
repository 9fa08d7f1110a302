import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';

/** A list that grows from the bottom: it opens at its first item there, and its end is at the top. */
export function FlatListInverted<Item>(props: FlatListSafeAreaProps<Item>) {
  return (
    <FlatListSafeArea
      // Whoever reads further up stays there when something arrives.
      maintainVisibleContentPosition={{ minIndexForVisible: 1, autoscrollToTopThreshold: 100 }}
      contentContainerStyle={{ paddingTop: 4, paddingBottom: 4 }}
      {...props}
      inverted
    />
  );
}
