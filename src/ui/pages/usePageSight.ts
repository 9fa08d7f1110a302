import { createContext, type RefObject, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

interface PageSight {
  /** Hears whether these rows are in sight, or near it. */
  watchRows: (rows: View, tell: (isNear: boolean) => void) => () => void;
  /** For rows that were just drawn, and may need more room than was kept for them. */
  keepPlace: () => void;
}

/** For what a scrolling page holds too much of to draw it all. Absent where a page doesn't scroll, or is a list itself. */
export const PageSightContext = createContext<PageSight | undefined>(undefined);

/** A page for the screen around it. */
export interface ScrollingPage {
  /** Goes there as soon as the page has been laid out anew. */
  show: (target: View | 'end') => void;
}

type Measurable = Pick<View, 'getBoundingClientRect' | 'isConnected'>;

/** Where a page is: at its end, or where something begins so far below its upper edge. */
type Place = 'end' | { view: Measurable; top: number };

/**
 * Tells long lists what of them is in sight, and keeps what is being read in its place, whatever changes above it.
 * `scrollToField` tells whether there is a field to keep in sight, which comes first.
 */
export function usePageSight(scroller: RefObject<ScrollView | null>, scrollToField: () => boolean) {
  const [watched] = useState(() => new Map<View, (isNear: boolean) => void>());
  const [hasLongRows, setHasLongRows] = useState(false);
  const place = useRef<Place>(undefined);
  /** How the page was when its place was noted. */
  const seen = useRef({ scrollTop: 0, scrollHeight: 0, isAtEnd: false });

  /** Nothing while another page covers this one. */
  const getPage = () => {
    const page = scroller.current?.getNativeScrollRef();
    const box = page?.getBoundingClientRect();
    return page && box?.height ? { page, box } : undefined;
  };

  const tellWatched = () => {
    const { box } = getPage() ?? {};
    if (!box) return;
    for (const [rows, tell] of watched) {
      const { top, bottom } = rows.getBoundingClientRect();
      // A page more on both sides, for whoever scrolls fast or goes from row to row with a screen reader.
      tell(bottom > box.top - box.height && top < box.bottom + box.height);
    }
  };

  const notePlace = () => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return;
    const { scrollTop } = page;
    const { scrollHeight, scrollTop: scrollTopBefore } = seen.current;
    // A short page begins and ends in the same place: nothing was scrolled there.
    const isAtEnd = scrollTop > 0 && scrollTop + page.clientHeight > scrollHeight - 1;
    seen.current = { scrollTop, scrollHeight, isAtEnd };

    // Something has changed for which the page has yet to make up.
    if (page.scrollHeight !== scrollHeight && typeof place.current === 'object') {
      const { view, top } = place.current;
      place.current = { view, top: top + scrollTopBefore - scrollTop };
      return;
    }
    const view = scrollTop > 0 ? findRowBelow(box.top, watched.keys()) : undefined;
    place.current = view && { view, top: view.getBoundingClientRect().top - box.top };
  };

  const returnToPlace = () => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return;
    seen.current.scrollHeight = page.scrollHeight;
    if (scrollToField() || !place.current) return;
    if (place.current === 'end') {
      scroller.current?.scrollToEnd({ animated: false });
      return;
    }
    const { view, top } = place.current;
    const growth = view.getBoundingClientRect().top - box.top - top;
    if (view.isConnected && Math.round(growth) !== 0)
      scroller.current?.scrollTo({ y: page.scrollTop + growth, animated: false });
  };

  return {
    hasLongRows,
    pageSight: {
      watchRows: (rows: View, tell: (isNear: boolean) => void) => {
        watched.set(rows, tell);
        setHasLongRows(true);
        return () => {
          watched.delete(rows);
        };
      },
      keepPlace: () => {
        const { isAtEnd, scrollHeight } = seen.current;
        if (isAtEnd && getPage()?.page.scrollHeight !== scrollHeight) place.current = 'end';
        returnToPlace();
      },
    },
    scrollingPage: {
      show: (target: View | 'end') => {
        place.current = target === 'end' ? target : { view: target, top: 0 };
      },
    },
    noteScroll: () => {
      notePlace();
      tellWatched();
    },
    noteLayout: () => {
      returnToPlace();
      tellWatched();
    },
  };
}

function findRowBelow(edge: number, batches: Iterable<View>): Measurable | undefined {
  const isBelow = (view: Measurable) => view.getBoundingClientRect().bottom > edge;
  for (const rows of batches) {
    const row = isBelow(rows) && [...rows.children].find(isBelow);
    if (row) return row;
  }
  return undefined;
}
