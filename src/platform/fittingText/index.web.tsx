import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { type FittingTextProps, SMALLEST_SCALE } from './types';

/** Shrinks the font size of an inner element, because browsers have no `adjustsFontSizeToFit`. */
export function FittingText({
  children,
  numberOfLines = 1,
  smallestScale = SMALLEST_SCALE,
  ...textProps
}: FittingTextProps) {
  const lines = useRef<Text>(null);
  const letters = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const outer = lines.current as unknown as HTMLElement | null;
    const inner = letters.current;
    if (!outer || !inner) return;
    const shrink = () => shrinkToFit(inner, outer, numberOfLines, smallestScale);
    shrink();
    // Fit again when siblings take up space.
    onResize.set(outer, shrink);
    observer.observe(outer);
    return () => observer.unobserve(outer);
  });

  return (
    <Text {...textProps} ref={lines} numberOfLines={numberOfLines}>
      <span ref={letters} style={lettersStyle}>
        {children}
      </span>
    </Text>
  );
}

const onResize = new WeakMap<Element, () => void>();

/**
 * Shared by all texts, since a table has hundreds. The callback waits for the next frame, because a `ResizeObserver`
 * must not change the sizes that it observes.
 */
const observer = new ResizeObserver((changes) =>
  requestAnimationFrame(() => {
    for (const { target } of changes) onResize.get(target)?.();
  }),
);

/** Chromium's `getClientRects` returns more rectangles than lines, unless the element is positioned. */
const lettersStyle = { position: 'relative' } as const;

const STEP = 0.05;

function shrinkToFit(letters: HTMLElement, lines: HTMLElement, numberOfLines: number, smallestScale: number) {
  const isCut = () => letters.getClientRects().length > numberOfLines || lines.scrollWidth > lines.clientWidth;
  letters.style.fontSize = '';
  for (let scale = 1 - STEP; scale >= smallestScale && isCut(); scale -= STEP) letters.style.fontSize = `${scale}em`;
}
