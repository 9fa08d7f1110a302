import { useEffect, useRef } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

/** Renders the scroll view of a list. */
export const renderScrollView = (props: ScrollViewProps) =>
  Platform.OS === 'web' ? <BrowserScrollView {...props} /> : <ScrollView {...props} />;

/**
 * Works around two problems of `FlatList` in browsers.
 *
 * When another page covers the list, the browser reports the scroll position 0. The list would render its first rows,
 * and be blank when the user returns.
 *
 * The list checks whether its end is reached only after scrolling, or when its length changes. If the last rows aren't
 * rendered by then, the next page would never load, so trigger the check after each render.
 */
function BrowserScrollView({ onContentSizeChange, onScroll, ...props }: ScrollViewProps) {
  const size = useRef<[width: number, height: number]>(undefined);
  useEffect(() => {
    if (size.current) onContentSizeChange?.(...size.current);
  });
  return (
    <ScrollView
      {...props}
      onContentSizeChange={(...changed) => {
        size.current = changed;
        onContentSizeChange?.(...changed);
      }}
      onScroll={(event) => {
        const isCovered = event.nativeEvent.layoutMeasurement.height === 0;
        if (!isCovered) onScroll?.(event);
      }}
    />
  );
}
