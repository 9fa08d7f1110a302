import type { ReactNode, Ref } from 'react';

export interface ScrollTableHandle {
  /** Goes back to where the table started. */
  scrollToStart(): void;
}

export interface ScrollTableProps {
  ref?: Ref<ScrollTableHandle>;
  backgroundColor: string;
  /** Stands above the table and moves sideways with it. */
  header: ReactNode;
  headerHeight: number;
  /** Stands beside the table and moves up and down with it. */
  side: ReactNode;
  sideWidth: number;
  /** Never moves. */
  corner: ReactNode;
  /**
   * What lies at the upper left when the table is first seen, and whenever its window gets another width. Without `y`
   * the rows stay where they are.
   */
  getStart: () => { x: number; y?: number };
  /** Hears how far the table is scrolled sideways once it stands still. */
  onScrollEnd?: (x: number) => void;
  /** Hears at every step how far the table is scrolled down. */
  onScrollRows?: (y: number) => void;
  /** The table itself, with its size. A short one is made as high as its window. */
  children: ReactNode;
  width: number;
  height: number;
}

/** What stands in a box of the table, and stays in view for as long as a part of that is. */
export interface InViewProps {
  /** Where the box begins in the table, and how wide it is. */
  left: number;
  width: number;
  children: ReactNode;
}
