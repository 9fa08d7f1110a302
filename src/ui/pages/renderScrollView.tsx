import { useEffect, useRef } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

/** What a list scrolls in. */
export const renderScrollView = (props: ScrollViewProps) =>
  Platform.OS === 'web' ? <BrowserScrollView {...props} /> : <ScrollView {...props} />;

/**
 * A browser says of a page that is covered while it scrolls that it is at its beginning: the list would draw that, and be
 * blank where somebody comes back to.
 *
 * There a list also looks for its end only when its length changes, or somebody scrolls. By then the last rows may not be
 * drawn yet, and the next page would never be asked for: so it looks again after each time that it has drawn some.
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
