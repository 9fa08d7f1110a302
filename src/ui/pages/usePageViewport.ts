import { createContext, type RefObject, useRef, useState } from 'react';
import { Platform, type ScrollView, type View } from 'react-native';

interface PageViewport {
  /**
   * Observes whether rows are near the viewport. The callback is called after each scroll or layout change. Returns the
   * unsubscribe function.
   */
  observeRows: (rows: View, onChange: (isNear: boolean) => void) => () => void;
  /** Keeps the visible content in place after rows were rendered that are higher than their placeholder. */
  restoreScrollAnchor: () => void;
}

/**
 * Lets long lists render only the rows near the viewport. Undefined if the page doesn't scroll, or is a virtualized
 * list itself.
 */
export const PageViewportContext = createContext<PageViewport | undefined>(undefined);

/** Ref of a scrolling page. */
export interface PageScrollHandle {
  /** Scrolls to the target after the next layout. */
  scrollTo: (target: View | 'end') => void;
}

type Measurable = Pick<View, 'getBoundingClientRect' | 'isConnected'>;
type MeasurableElement = Measurable & { children: Iterable<unknown> };

/**
 * Reports to long lists which of their rows are near the viewport, and keeps the visible content in place when
 * something above it changes. After `scrollTo`, the target stays in place until the user touches something or scrolls
 * away. If a field has the focus, the page keeps that field visible instead: `scrollToField` returns whether there is
 * one.
 */
export function usePageViewport(scroller: RefObject<ScrollView | null>, scrollToField: () => boolean) {
  const [observers] = useState(() => new Map<View, (isNear: boolean) => void>());
  const [hasLongRows, setHasLongRows] = useState(false);
  /** The scroll anchor and its ancestors, outermost first, with their distance from the top of the page. */
  const anchor = useRef<{ view: Measurable; top: number }[]>([]);
  /** The target of `scrollTo`, and how far the page still has to scroll to it. */
  const goal = useRef<{ target: View | 'end'; distance: number }>(undefined);
  /** Scroll position and height of the content at the last check. */
  const seen = useRef({ scrollTop: 0, scrollHeight: 0 });
  // Browsers have scroll anchoring, but it fails when rows are rendered above. If both were active, the page would move
  // twice.
  const usesBrowserScrollAnchoring = Platform.OS === 'web' && !hasLongRows;

  /** Returns undefined while another page covers this one. */
  const getPage = () => {
    const page = scroller.current?.getNativeScrollRef();
    const box = page?.getBoundingClientRect();
    return page && box?.height ? { page, box } : undefined;
  };

  const notifyObservers = () => {
    const { box } = getPage() ?? {};
    if (!box) return;
    for (const [rows, onChange] of observers) {
      const { top, bottom } = rows.getBoundingClientRect();
      // Include the height of a page on both sides, for fast scrolling and for screen readers that move from row to
      // row.
      onChange(bottom > box.top - box.height && top < box.bottom + box.height);
    }
  };

  const isBlank = (rows: MeasurableElement) => observers.has(rows as View) && [...rows.children].length === 0;

  const saveScrollAnchor = () => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return;
    seen.current.scrollTop = page.scrollTop;
    const read = page.scrollTop > 0 && !usesBrowserScrollAnchoring ? findScrollAnchor(page, box, isBlank) : undefined;
    anchor.current = read?.map((view) => ({ view, top: view.getBoundingClientRect().top - box.top })) ?? [];
  };

  const measureGoal = (target: View | 'end') => {
    const { page, box } = getPage() ?? {};
    if (!page || !box) return 0;
    const rest = page.scrollHeight - page.clientHeight - page.scrollTop;
    return target === 'end' ? rest : Math.min(target.getBoundingClientRect().top - box.top, rest);
  };

  const updateScrollState = () => {
    const { page } = getPage() ?? {};
    if (!page) return;
    const { scrollTop } = page;
    const scrolled = scrollTop - seen.current.scrollTop;
    seen.current.scrollTop = scrollTop;
    // The height of the content has changed, and the scroll position is about to be corrected.
    if (page.scrollHeight !== seen.current.scrollHeight) {
      anchor.current = anchor.current.map(({ view, top }) => ({ view, top: top - scrolled }));
      return;
    }
    saveScrollAnchor();
    if (!goal.current) return;
    const { target, distance } = goal.current;
    const latest = measureGoal(target);
    goal.current = Math.abs(latest) > Math.abs(distance) + 1 ? undefined : { target, distance: latest };
  };

  const restoreScrollPosition = () => {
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
    // Inner views may have been replaced, for example by an image that has loaded.
    const read = anchor.current.findLast(({ view }) => view.isConnected);
    const growth = read ? Math.round(read.view.getBoundingClientRect().top - box.top - read.top) : 0;
    if (growth === 0) saveScrollAnchor();
    else scroller.current?.scrollTo({ y: page.scrollTop + growth, animated: false });
  };

  return {
    usesBrowserScrollAnchoring,
    viewport: {
      observeRows: (rows: View, onChange: (isNear: boolean) => void) => {
        observers.set(rows, onChange);
        setHasLongRows(true);
        return () => {
          observers.delete(rows);
        };
      },
      restoreScrollAnchor: restoreScrollPosition,
    },
    scrollHandle: {
      scrollTo: (target: View | 'end') => {
        goal.current = { target, distance: Number.POSITIVE_INFINITY };
      },
    },
    handleScroll: () => {
      updateScrollState();
      notifyObservers();
    },
    /** Releases the target of `scrollTo`, because the user is interested in something else. */
    handleTouch: () => {
      goal.current = undefined;
    },
    handleLayout: () => {
      restoreScrollPosition();
      notifyObservers();
    },
  };
}

/**
 * Returns the scroll anchor and its ancestors, outermost first. The anchor is the view that crosses the top of the
 * page, or the first one below. Its start only moves when something above it changes. Undefined if nothing is rendered
 * there yet.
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
      // If several views cross the top of the page, the last one is in front, for example above a background.
      read = inner && [view, ...inner];
    } else {
      // Include a view that starts at the very end of the page. After a jump to the end, it stays visible when the rows
      // above it are rendered.
      return read?.length || top > box.bottom + 1 ? read : [view];
    }
  }
  return read;
}
