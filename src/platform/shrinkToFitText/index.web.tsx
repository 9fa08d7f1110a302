import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { MIN_TEXT_SCALE, type ShrinkToFitTextProps } from './types';

/** Shrinks the font size of an inner element, because browsers have no `adjustsFontSizeToFit`. */
export function ShrinkToFitText({
  children,
  numberOfLines = 1,
  smallestScale = MIN_TEXT_SCALE,
  ...textProps
}: ShrinkToFitTextProps) {
  const lines = useRef<Text>(null);
  const letters = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const outer = lines.current as unknown as HTMLElement | null;
    const inner = letters.current;
    if (!outer || !inner) return;
    const shrink = () => shrinkToFit(inner, outer, numberOfLines, smallestScale);
    shrink();
    // Fit again when siblings take up space.
    resizeCallbacks.set(outer, shrink);
    sharedResizeObserver.observe(outer);
    return () => sharedResizeObserver.unobserve(outer);
  });

  return (
    <Text {...textProps} ref={lines} numberOfLines={numberOfLines}>
      <span ref={letters} style={lettersStyle}>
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
const lettersStyle = { position: 'relative' } as const;

const SCALE_STEP = 0.05;

function shrinkToFit(letters: HTMLElement, lines: HTMLElement, numberOfLines: number, smallestScale: number) {
  const isCut = () => letters.getClientRects().length > numberOfLines || lines.scrollWidth > lines.clientWidth;
  letters.style.fontSize = '';
  for (let scale = 1 - SCALE_STEP; scale >= smallestScale && isCut(); scale -= SCALE_STEP)
    letters.style.fontSize = `${scale}em`;
}
