import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { createDomElement } from '@/platform/dom/createDomElement';
import type { ScrollTableProps, StickyContentProps } from './types';

/** CSS variable with the width of the fixed column. */
const SIDE_END_VARIABLE = '--side-end';

const TABLE_PART_CLASS = 'scroll-table-part';
const SCROLL_MARGIN_VARIABLE = '--scroll-margin';

/**
 * Creates a scroll margin, so that a focused cell is not hidden below the fixed header and column. `scroll-padding` on
 * the table would also apply to the header, and scroll up whenever it gets the focus.
 */
const getScrollMarginStyle = (headerHeight: number, sideWidth: number) => ({
  [SCROLL_MARGIN_VARIABLE]: `${headerHeight}px 0 0 ${sideWidth}px`,
});
document.head.append(
  createDomElement('style', {
    textContent: `.${TABLE_PART_CLASS} * { scroll-margin: var(${SCROLL_MARGIN_VARIABLE}); }`,
  }),
);

/** Uses `position: sticky` for the header and the first column. */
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
      // Ignore the width of 0 while another screen covers the table, so that the table keeps its scroll offset.
      if (!widthNow || widthNow === widthBefore) return;
      widthBefore = widthNow;
      startOver();
    });
    observer.observe(scroller.current);
    return () => observer.disconnect();
  }, []);

  const sticky: CSSProperties = { position: 'sticky', flexShrink: 0, backgroundColor };
  const sideEnd = { [SIDE_END_VARIABLE]: `${sideWidth}px` };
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
        <div className={TABLE_PART_CLASS} style={{ width, ...getScrollMarginStyle(0, sideWidth) }}>
          {header}
        </div>
      </div>
      <div style={{ display: 'flex', flex: `1 0 ${height}px`, width: sideWidth + width }}>
        <div style={{ ...sticky, display: 'flex', width: sideWidth, left: 0, zIndex: 1 }}>{side}</div>
        <div
          className={TABLE_PART_CLASS}
          style={{ position: 'relative', width, ...getScrollMarginStyle(headerHeight, sideWidth) }}
        >
          {children}
        </div>
      </div>
    </div>
  );
}

export const StickyContent = ({ children }: StickyContentProps) => (
  <div
    style={{
      position: 'sticky',
      left: `var(${SIDE_END_VARIABLE})`,
      display: 'flex',
      maxWidth: '100%',
      alignSelf: 'start',
    }}
  >
    {children}
  </div>
);
