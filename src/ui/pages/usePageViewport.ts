import { createContext, type RefObject, useRef, useState } from 'react';
import { Platform, type ScrollView, type View } from 'react-native';

interface PageViewport {
  /** Hears whether these rows are in sight, or near it. */
  observeRows: (rows: View, tell: (isNear: boolean) => void) => () => void;
  /** For rows that were just drawn, and may need more room than was kept for them. */
  restoreScrollAnchor: () => void;
}

/** For what a scrolling page holds too much of to draw it all. Absent where a page doesn't scroll, or is a list itself. */
export const PageViewportContext = createContext<PageViewport | undefined>(undefined);

/** A page for the screen around it. */
export interface PageScrollHandle {
  /** Goes there as soon as the page has been laid out anew. */
  scrollTo: (target: View | 'end') => void;
}

type Measurable = Pick<View, 'getBoundingClientRect' | 'isConnected'>;
type MeasurableElement = Measurable & { children: Iterable<unknown> };

/**
 * Tells long lists what of them is in sight, and keeps what is being read in its place: only what changes above it moves
 * the page. Who has come to see something stays with that until they turn to something else.
 * `scrollToField` tells whether there is a field to keep in sight, which comes first.
 */
export function usePageViewport(scroller: RefObject<ScrollView | null>, scrollToField: () => boolean) {
  const [watched] = useState(() => new Map<View, (isNear: boolean) => void>());
  const [hasLongRows, setHasLongRows] = useState(false);
  /** What is being read, from the outermost view to the innermost, and how far below the page's upper edge each begins. */
  const place = useRef<{ view: Measurable; top: number }[]>([]);
  /** What somebody has come to see, and how far the page would have to scroll there. */
  const goal = useRef<{ target: View | 'end'; distance: number }>(undefined);
  /** How the page was when its place was noted. */
  const seen = useRef({ scrollTop: 0, scrollHeight: 0 });
  // Browsers do that by themselves, but not when rows are drawn above. Both at once do it twice.
  const isKeptByBrowser = Platform.OS === 'web' && !hasLongRows;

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

  const isBlank = (rows: MeasurableElement) => watched.has(rows as View) && [...rows.children].length === 0;

  const notePlace = () => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return;
    seen.current.scrollTop = page.scrollTop;
    const read = page.scrollTop > 0 && !isKeptByBrowser ? findScrollAnchor(page, box, isBlank) : undefined;
    place.current = read?.map((view) => ({ view, top: view.getBoundingClientRect().top - box.top })) ?? [];
  };

  const measureGoal = (target: View | 'end') => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return 0;
    const rest = page.scrollHeight - page.clientHeight - page.scrollTop;
    return target === 'end' ? rest : Math.min(target.getBoundingClientRect().top - box.top, rest);
  };

  const noteScroll = () => {
    const { page } = getPage() ?? {};
    if (!page) return;
    const { scrollTop } = page;
    const scrolled = scrollTop - seen.current.scrollTop;
    seen.current.scrollTop = scrollTop;
    // Something has changed for which the page has yet to make up.
    if (page.scrollHeight !== seen.current.scrollHeight) {
      place.current = place.current.map(({ view, top }) => ({ view, top: top - scrolled }));
      return;
    }
    notePlace();
    if (!goal.current) return;
    const { target, distance } = goal.current;
    const latest = measureGoal(target);
    goal.current = Math.abs(latest) > Math.abs(distance) + 1 ? undefined : { target, distance: latest };
  };

  const returnToPlace = () => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return;
    seen.current.scrollHeight = page.scrollHeight;
    if (scrollToField()) return;
    if (goal.current) {
      const { target } = goal.current;
      goal.current.distance = measureGoal(target);
      if (target === 'end') scroller.current?.scrollToEnd({ animated: false });
      else scroller.current?.scrollTo({ y: page.scrollTop + goal.current.distance, animated: false });
      return;
    }
    // What is inside may have been replaced, as a picture that has arrived.
    const read = place.current.findLast(({ view }) => view.isConnected);
    const growth = read ? Math.round(read.view.getBoundingClientRect().top - box.top - read.top) : 0;
    if (growth === 0) notePlace();
    else scroller.current?.scrollTo({ y: page.scrollTop + growth, animated: false });
  };

  return {
    isKeptByBrowser,
    pageSight: {
      observeRows: (rows: View, tell: (isNear: boolean) => void) => {
        watched.set(rows, tell);
        setHasLongRows(true);
        return () => {
          watched.delete(rows);
        };
      },
      restoreScrollAnchor: returnToPlace,
    },
    scrollingPage: {
      scrollTo: (target: View | 'end') => {
        goal.current = { target, distance: Number.POSITIVE_INFINITY };
      },
    },
    noteScroll: () => {
      noteScroll();
      tellWatched();
    },
    /** Whoever touches something wants to see what that does. */
    noteTouch: () => {
      goal.current = undefined;
    },
    noteLayout: () => {
      returnToPlace();
      tellWatched();
    },
  };
}

/**
 * What a reader has before their eyes, with all around it: what reaches over the upper edge, or else comes next. Its
 * beginning moves only when something above changes. Undefined where nothing is drawn yet.
 */
function findScrollAnchor(
  { children }: MeasurableElement,
  box: DOMRect,
  isBlank: (view: MeasurableElement) => boolean,
): Measurable[] | undefined {
  let read: Measurable[] | undefined = [];
  for (const view of children as Iterable<MeasurableElement>) {
    const { top, bottom } = view.getBoundingClientRect();
    if (bottom <= box.top) continue;
    const isOverEdge = top < box.top;
    if (isBlank(view)) {
      if (isOverEdge || !read?.length) read = undefined;
    } else if (isOverEdge) {
      const inner = findScrollAnchor(view, box, isBlank);
      // Of several that reach over the edge the last lies in front, as on a background.
      read = inner && [view, ...inner];
    } else {
      // The end of the page counts: who jumps there wants to see it once the rows before it are drawn.
      return read?.length || top > box.bottom + 1 ? read : [view];
    }
  }
  return read;
}
