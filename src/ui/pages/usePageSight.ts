import { createContext, type RefObject, useState } from 'react';
import type { ScrollView } from 'react-native';

/** Hears which part of the window the page takes up, whenever something on it may have come into sight or left it. */
type Watcher = (page: Pick<DOMRect, 'top' | 'bottom' | 'height'>) => void;

interface PageSight {
  watchPage: (watcher: Watcher) => () => void;
  /**
   * Something has grown: what stands below it stays where its reader sees it, if it begins above the page's edge or the
   * reader is at the end of the page.
   */
  holdBelow: (top: number, growth: number) => void;
}

/** After so long a phone can scroll to what was drawn anew. */
export const LAYOUT_TIME = 100;

/** For what a scrolling page holds too much of to draw it all. Absent where a page doesn't scroll, or is a list itself. */
export const PageSightContext = createContext<PageSight | undefined>(undefined);

export function usePageSight(scroller: RefObject<ScrollView | null>) {
  const [watchers] = useState(() => new Set<Watcher>());

  const watchPage = (watcher: Watcher) => {
    watchers.add(watcher);
    return () => {
      watchers.delete(watcher);
    };
  };
  const tellWatchers = () => {
    const page = watchers.size > 0 && scroller.current?.getNativeScrollRef()?.getBoundingClientRect();
    if (page) for (const watcher of watchers) watcher(page);
  };
  const holdBelow = (top: number, growth: number) => {
    const page = scroller.current?.getNativeScrollRef();
    if (!page || Math.round(growth) === 0) return;
    // A short page begins and ends in the same place: nothing was scrolled there.
    const isAtEnd = page.scrollTop > 0 && page.scrollTop + page.clientHeight + growth > page.scrollHeight - 1;
    if (isAtEnd || top < page.getBoundingClientRect().top)
      scroller.current?.scrollTo({ y: page.scrollTop + growth, animated: false });
    if (isAtEnd) setTimeout(() => scroller.current?.scrollToEnd({ animated: false }), LAYOUT_TIME);
  };
  return { pageSight: { watchPage, holdBelow }, tellWatchers };
}
