import { type CSSProperties, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { PagerProps } from './types';

export function Pager({ ref, index, pages, width, offset, onMove, onSettle }: PagerProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latestOnSettle = useRef(onSettle);
  useLayoutEffect(() => {
    latestOnSettle.current = onSettle;
  });

  const scrollTo = (page: number, behavior: ScrollBehavior) =>
    scroller.current?.scrollTo({ left: page * width, behavior });
  useImperativeHandle(ref, () => ({ scrollToPage: (page) => scrollTo(page, 'smooth') }));

  const showPage = useEffectEvent(() => scrollTo(index, 'instant'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pages are as wide as the pager.
  useLayoutEffect(() => {
    showPage();
    return () => clearTimeout(timer.current);
  }, [width]);

  /**
   * Reports the page once scrolling has stopped. Uses a timer, because not all browsers support `scrollend`; page and
   * width may have changed since.
   */
  const settle = ({ scrollLeft, clientWidth }: HTMLDivElement) => {
    if (clientWidth > 0) latestOnSettle.current(Math.round(scrollLeft / clientWidth));
  };
  const follow = (element: HTMLDivElement) => {
    offset.setValue(element.scrollLeft);
    onMove?.();
    clearTimeout(timer.current);
    timer.current = setTimeout(settle, 100, element);
  };

  return (
    <div ref={scroller} onScroll={({ currentTarget }) => follow(currentTarget)} style={scrollerStyle}>
      {pages.map(({ key, content }, page) => (
        <div key={key} inert={page !== index} aria-hidden={page !== index} style={pageStyle}>
          {content}
        </div>
      ))}
    </div>
  );
}

const scrollerStyle: CSSProperties = {
  flex: 1,
  display: 'flex',
  minHeight: 0,
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
};

const pageStyle: CSSProperties = {
  position: 'relative',
  flex: '0 0 100%',
  display: 'flex',
  flexDirection: 'column',
  overflow: 'hidden',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};
