import type { ViewProps } from 'react-native';

/** View that slides horizontally in an endless loop. The animation is native, so it doesn't slow down loading. */
export interface SlidingViewProps extends Omit<ViewProps, 'ref'> {
  from: number;
  to: number;
  /** Duration of one loop in milliseconds. */
  duration: number;
}
