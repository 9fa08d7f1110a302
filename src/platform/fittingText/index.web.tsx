import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { type FittingTextProps, SMALLEST_SCALE } from './types';

/** Browsers don't do it by themselves: the letters stand in an element of their own, which gets smaller. */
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
    // What comes to stand beside the text takes room away.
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

/** One for all texts, of which a table has hundreds. It must not change what it sees, and so leaves that to the next frame. */
const observer = new ResizeObserver((changes) =>
  requestAnimationFrame(() => {
    for (const { target } of changes) onResize.get(target)?.();
  }),
);

/** Chromium would count more lines than there are of letters that have no box of their own. */
const lettersStyle = { position: 'relative' } as const;

const STEP = 0.05;

function shrinkToFit(letters: HTMLElement, lines: HTMLElement, numberOfLines: number, smallestScale: number) {
  const isCut = () => letters.getClientRects().length > numberOfLines || lines.scrollWidth > lines.clientWidth;
  letters.style.fontSize = '';
  for (let scale = 1 - STEP; scale >= smallestScale && isCut(); scale -= STEP) letters.style.fontSize = `${scale}em`;
}
