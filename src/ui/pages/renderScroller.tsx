import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * What a list scrolls in. A browser says of a page that is covered while it scrolls that it is at its beginning: the list
 * would draw that, and be blank where somebody comes back to.
 */
export const renderScroller = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      const isCovered = event.nativeEvent.layoutMeasurement.height === 0;
      if (!isCovered) onScroll?.(event);
    }}
  />
);
