import type { ReactNode } from 'react';
import { saveScreenReaderFocus } from './screenReaderFocus';

interface Overlay {
  key: number;
  content: ReactNode;
  end: () => void;
}

let overlays: readonly Overlay[] = [];
let nextKey = 0;
const listeners = new Set<() => void>();

function updateOverlays(next: readonly Overlay[]) {
  overlays = next;
  for (const listener of listeners) listener();
}

/**
 * Renders content above all screens until `end` is called. Resolves to its result, or to undefined if rendering fails.
 */
export const openOverlay = <Result = undefined>(draw: (end: (result?: Result) => void) => ReactNode) =>
  new Promise<Result | undefined>((resolve) => {
    const key = nextKey++;
    const end = (result?: Result) => {
      updateOverlays(overlays.filter((overlay) => overlay.key !== key));
      resolve(result);
    };
    updateOverlays([...overlays, { key, content: draw(end), end }]);
  });

/**
 * Like `openOverlay`, but restores the screen reader focus before it resolves, so that announcements of the result are
 * not cut off.
 */
export async function openOverlayAndRestoreFocus<Result>(draw: (end: (result?: Result) => void) => ReactNode) {
  const returnToPlace = saveScreenReaderFocus();
  const result = await openOverlay(draw);
  await returnToPlace();
  return result;
}

export const getOverlays = () => overlays;

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
