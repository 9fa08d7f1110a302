import type { MenuAnchor } from './types';

const MARGIN = 8;
const ROOM_WANTED = 240;

/** Under the anchor or, low on the screen, above it; along the edge of the anchor that is nearer to the screen's. */
export function placeMenu(anchor: MenuAnchor, screen: { width: number; height: number }) {
  const { left, right, top, bottom } = anchor.getBoundingClientRect();
  const isRightHalf = left + right > screen.width;
  const isBelow = screen.height - bottom >= ROOM_WANTED || screen.height - bottom >= top;
  return {
    ...(isRightHalf ? { right: Math.max(screen.width - right, MARGIN) } : { left: Math.max(left, MARGIN) }),
    ...(isBelow ? { top: bottom } : { bottom: screen.height - top }),
    maxHeight: (isBelow ? screen.height - bottom : top) - MARGIN,
  };
}
