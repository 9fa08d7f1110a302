import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { element } from '@/platform/dom/element';
import type { InViewProps, ScrollTableProps } from './types';

/** Where the table begins to be seen beside its side. */
const SIDE_END = '--side-end';

const PART = 'scroll-table-part';
const MARGIN = '--scroll-margin';

/**
 * What the keyboard moves to must not end up below header and side. A padding of the whole table would count for the
 * header, too, and scroll up whenever the keyboard goes there.
 */
const clearOf = (headerHeight: number, sideWidth: number) => ({ [MARGIN]: `${headerHeight}px 0 0 ${sideWidth}px` });
document.head.append(element('style', { textContent: `.${PART} * { scroll-margin: var(${MARGIN}); }` }));

/** Browsers keep header and side in place by themselves. */
export function ScrollTable({
  ref,
  backgroundColor,
  header,
  headerHeight,
  side,
  sideWidth,
  corner,
  getStart,
  onScrollEnd,
  onScrollRows,
  width,
  height,
  children,
}: ScrollTableProps) {
  const scroller = useRef<HTMLDivElement>(null);

  const scrollToStart = (behavior: ScrollBehavior) => {
    const { x, y } = getStart();
    scroller.current?.scrollTo({ left: x, top: y, behavior });
  };
  useImperativeHandle(ref, () => ({ scrollToStart: () => scrollToStart('smooth') }));
  const startOver = useEffectEvent(() => scrollToStart('instant'));

  useEffect(() => {
    if (!scroller.current) return undefined;
    let widthBefore = 0;
    const observer = new ResizeObserver(([entry]) => {
      const { width: widthNow = 0 } = entry?.contentRect ?? {};
      // While another screen covers the table it has no width; it is found as it was left.
      if (!widthNow || widthNow === widthBefore) return;
      widthBefore = widthNow;
      startOver();
    });
    observer.observe(scroller.current);
    return () => observer.disconnect();
  }, []);

  const sticky: CSSProperties = { position: 'sticky', flexShrink: 0, backgroundColor };
  const sideEnd = { [SIDE_END]: `${sideWidth}px` };
  return (
    <div
      ref={scroller}
      onScrollEnd={({ currentTarget }) => onScrollEnd?.(currentTarget.scrollLeft)}
      onScroll={({ currentTarget }) => onScrollRows?.(currentTarget.scrollTop)}
      style={{
        flex: 1,
        minHeight: 0,
        display: 'flex',
        flexDirection: 'column',
        overflow: 'auto',
        overscrollBehavior: 'contain',
        backgroundColor,
        ...sideEnd,
      }}
    >
      <div style={{ ...sticky, display: 'flex', width: sideWidth + width, height: headerHeight, top: 0, zIndex: 2 }}>
        <div style={{ ...sticky, display: 'flex', width: sideWidth, left: 0, zIndex: 1 }}>{corner}</div>
        <div className={PART} style={{ width, ...clearOf(0, sideWidth) }}>
          {header}
        </div>
      </div>
      <div style={{ display: 'flex', flex: `1 0 ${height}px`, width: sideWidth + width }}>
        <div style={{ ...sticky, display: 'flex', width: sideWidth, left: 0, zIndex: 1 }}>{side}</div>
        <div className={PART} style={{ position: 'relative', width, ...clearOf(headerHeight, sideWidth) }}>
          {children}
        </div>
      </div>
    </div>
  );
}

export const InView = ({ children }: InViewProps) => (
  <div style={{ position: 'sticky', left: `var(${SIDE_END})`, display: 'flex', maxWidth: '100%', alignSelf: 'start' }}>
    {children}
  </div>
);
