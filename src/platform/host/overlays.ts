import type { ReactNode } from 'react';

interface Overlay {
  key: number;
  content: ReactNode;
}

let overlays: readonly Overlay[] = [];
let nextKey = 0;
const listeners = new Set<() => void>();

function change(next: readonly Overlay[]) {
  overlays = next;
  for (const listener of listeners) listener();
}

/** Draws something above all screens until it is closed. */
export function openOverlay(draw: (close: () => void) => ReactNode) {
  const key = nextKey++;
  const close = () => change(overlays.filter((overlay) => overlay.key !== key));
  change([...overlays, { key, content: draw(close) }]);
}

export const getOverlays = () => overlays;

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
