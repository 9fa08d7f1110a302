import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { MIN_TEXT_SCALE, type ShrinkToFitTextProps } from './types';

/** Shrinks the font size of an inner element, because browsers have no `adjustsFontSizeToFit`. */
export function ShrinkToFitText({
  children,
  numberOfLines = 1,
  minScale = MIN_TEXT_SCALE,
  ...textProps
}: ShrinkToFitTextProps) {
  const outerRef = useRef<Text>(null);
  const innerRef = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const outer = outerRef.current as unknown as HTMLElement | null;
    const inner = innerRef.current;
    if (!outer || !inner) return;
    const shrink = () => shrinkToFit(inner, outer, numberOfLines, minScale);
    shrink();
    // Fit again when siblings take up space.
    resizeCallbacks.set(outer, shrink);
    sharedResizeObserver.observe(outer);
    return () => sharedResizeObserver.unobserve(outer);
  });

  return (
    <Text {...textProps} ref={outerRef} numberOfLines={numberOfLines}>
      <span ref={innerRef} style={innerStyle}>
        {children}
      </span>
    </Text>
  );
}

const resizeCallbacks = new WeakMap<Element, () => void>();

/**
 * Shared by all texts, since a table has hundreds. The callback waits for the next frame, because a `ResizeObserver`
 * must not change the sizes that it observes.
 */
const sharedResizeObserver = new ResizeObserver((changes) =>
  requestAnimationFrame(() => {
    for (const { target } of changes) resizeCallbacks.get(target)?.();
  }),
);

/** Chromium's `getClientRects` returns more rectangles than lines, unless the element is positioned. */
const innerStyle = { position: 'relative' } as const;

const SCALE_STEP = 0.05;

function shrinkToFit(inner: HTMLElement, outer: HTMLElement, numberOfLines: number, minScale: number) {
  const isCut = () => inner.getClientRects().length > numberOfLines || outer.scrollWidth > outer.clientWidth;
  inner.style.fontSize = '';
  for (let scale = 1; scale > minScale && isCut(); ) {
    scale = Math.max(minScale, scale - SCALE_STEP);
    inner.style.fontSize = `${scale}em`;
  }
}
