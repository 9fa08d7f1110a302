import type { ViewProps } from 'react-native';

/** A view that slides from the left to the right, over and over. The system moves it: the app stays free for what it loads. */
export interface SlidingViewProps extends Omit<ViewProps, 'ref'> {
  from: number;
  to: number;
  /** How long it takes once, in milliseconds. */
  duration: number;
}
