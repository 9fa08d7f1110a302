import type { EdgeInsets } from 'react-native-safe-area-context';
import type { MenuAnchor } from './types';

const MARGIN = 8;
const MIN_MENU_HEIGHT = 240;

interface WindowSize {
  width: number;
  height: number;
  /** Safe area insets of the window. */
  insets?: EdgeInsets;
}

const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Returns the position of a menu: below its anchor, or above it if there is too little room below. Aligned with the
 * left edge of the anchor, or with its right edge in the right half of the window.
 */
export function getMenuPosition(anchor: MenuAnchor, window: WindowSize) {
  const { width, height, insets = noInsets } = window;
  const sheet = getModalSheetPosition(anchor, window);
  const box = anchor.getBoundingClientRect();
  const [left, right] = [box.left + sheet.left, box.right + sheet.left];
  const [top, bottom] = [box.top + sheet.top, box.bottom + sheet.top];

  const isRightHalf = left + right > width;
  const roomAbove = top - insets.top;
  const roomBelow = height - insets.bottom - bottom;
  const isBelow = roomBelow >= MIN_MENU_HEIGHT || roomBelow >= roomAbove;
  return {
    ...(isRightHalf
      ? { right: Math.max(width - right, insets.right + MARGIN) }
      : { left: Math.max(left, insets.left + MARGIN) }),
    ...(isBelow ? { top: bottom } : { bottom: height - top }),
    maxHeight: (isBelow ? roomBelow : roomAbove) - MARGIN,
  };
}

/**
 * Returns the position of the iOS modal sheet around the anchor, because iOS measures views in a modal relative to its
 * sheet. Sheets are at the bottom of a phone's window, and centred on tablets.
 */
function getModalSheetPosition(anchor: MenuAnchor, window: WindowSize) {
  let sheet: MenuAnchor | null | undefined = anchor;
  while (sheet && sheet.tagName !== 'RN:RNSModalScreen') sheet = sheet.parentElement;
  if (!sheet) return { left: 0, top: 0 };
  const { left, right, top, bottom } = sheet.getBoundingClientRect();
  const roomBeside = window.width - (right - left);
  const roomAbove = window.height - (bottom - top);
  return { left: roomBeside / 2, top: roomBeside > 0 ? roomAbove / 2 : roomAbove };
}
