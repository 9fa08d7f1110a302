import type { ReactNode } from 'react';
import { saveScreenReaderFocus } from './screenReaderFocus';

interface OverlayItem {
  key: number;
  content: ReactNode;
  close: () => void;
}

let overlays: readonly OverlayItem[] = [];
let nextKey = 0;
const listeners = new Set<() => void>();

function setOverlays(next: readonly OverlayItem[]) {
  overlays = next;
  for (const listener of listeners) listener();
}

/**
 * Renders content above all screens until `close` is called. Resolves to its result, or to undefined if rendering fails.
 */
export const openOverlay = <Result = undefined>(render: (close: (result?: Result) => void) => ReactNode) =>
  new Promise<Result | undefined>((resolve) => {
    const key = nextKey++;
    const close = (result?: Result) => {
      setOverlays(overlays.filter((overlay) => overlay.key !== key));
      resolve(result);
    };
    setOverlays([...overlays, { key, content: render(close), close }]);
  });

/**
 * Like `openOverlay`, but restores the screen reader focus before it resolves, so that announcements of the result are
 * not cut off.
 */
export async function openOverlayAndRestoreFocus<Result>(render: (close: (result?: Result) => void) => ReactNode) {
  const restoreFocus = saveScreenReaderFocus();
  const result = await openOverlay(render);
  await restoreFocus();
  return result;
}

export const getOverlays = () => overlays;

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
