import type { ReactNode, Ref } from 'react';
import type { Animated } from 'react-native';

export interface PagerHandle {
  scrollToPage(index: number): void;
}

export interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** The page in view; the others can't be reached by screen readers and the keyboard. */
  index: number;
  pages: readonly { key: string; content: ReactNode }[];
  /** Of the pager and of each page. */
  width: number;
  /** Follows how far the pages are scrolled. */
  offset: Animated.Value;
  /** A swipe began to move the pages. */
  onMove?: () => void;
  /** A swipe came to rest on a page. */
  onSettle: (index: number) => void;
}
