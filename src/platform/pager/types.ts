import type { ReactNode, Ref } from 'react';
import type { Animated } from 'react-native';

export interface PagerHandle {
  scrollToPage(index: number): void;
}

export interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** The visible page. Other pages are hidden from screen readers and the keyboard. */
  index: number;
  pages: readonly { key: string; content: ReactNode }[];
  /** Width of the pager and of each page. */
  width: number;
  /** Updated with the scroll offset. */
  offset: Animated.Value;
  /** Called when the user starts to swipe. */
  onMove?: () => void;
  /** Called with the visible page when scrolling has stopped. */
  onSettle: (index: number) => void;
}
