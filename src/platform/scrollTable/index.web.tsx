import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { InViewProps, ScrollTableProps } from './types';

/** Where the table begins to be seen beside its side. */
const SIDE_END = '--side-end';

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
        // What the keyboard moves to must not end up below these.
        scrollPadding: `${headerHeight}px 0 0 ${sideWidth}px`,
      }}
    >
      <div style={{ ...sticky, display: 'flex', width: sideWidth + width, height: headerHeight, top: 0, zIndex: 2 }}>
        <div style={{ ...sticky, display: 'flex', width: sideWidth, left: 0, zIndex: 1 }}>{corner}</div>
        <div style={{ width }}>{header}</div>
      </div>
      <div style={{ display: 'flex', flex: `1 0 ${height}px`, width: sideWidth + width }}>
        <div style={{ ...sticky, display: 'flex', width: sideWidth, left: 0, zIndex: 1 }}>{side}</div>
        <div style={{ position: 'relative', width }}>{children}</div>
      </div>
    </div>
  );
}

export const InView = ({ children }: InViewProps) => (
  <div style={{ position: 'sticky', left: `var(${SIDE_END})`, display: 'flex', maxWidth: '100%', alignSelf: 'start' }}>
    {children}
  </div>
);
