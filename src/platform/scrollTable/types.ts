import type { ReactNode, Ref } from 'react';

export interface ScrollTableHandle {
  /** Scrolls back to the start position. */
  scrollToStart(): void;
}

export interface ScrollTableProps {
  ref?: Ref<ScrollTableHandle>;
  backgroundColor: string;
  /** Row above the table; scrolls horizontally with it. */
  header: ReactNode;
  headerHeight: number;
  /** Column beside the table; scrolls vertically with it. */
  side: ReactNode;
  sideWidth: number;
  /** Fixed content of the top left corner. */
  corner: ReactNode;
  /**
   * Returns the scroll offset for the first render and after each change of the table's visible width. Without `y`, the
   * vertical offset is kept.
   */
  getStart: () => { x: number; y?: number };
  /** Called with the horizontal offset when scrolling has stopped. */
  onScrollEnd?: (x: number) => void;
  /** Called with the vertical offset on each scroll event. */
  onScrollRows?: (y: number) => void;
  /** The table's content, with its size. It is stretched to the visible height if it is shorter. */
  children: ReactNode;
  width: number;
  height: number;
}

/** Content that stays visible while any part of its box is, such as the title of a long booking. */
export interface StickyContentProps {
  /** Offset and width of the box in the table. */
  left: number;
  width: number;
  children: ReactNode;
}
