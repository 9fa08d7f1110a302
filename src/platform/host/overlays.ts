import type { ReactNode } from 'react';

interface Overlay {
  key: number;
  content: ReactNode;
  end: () => void;
}

let overlays: readonly Overlay[] = [];
let nextKey = 0;
const listeners = new Set<() => void>();

function change(next: readonly Overlay[]) {
  overlays = next;
  for (const listener of listeners) listener();
}

/** Draws something above all screens until it ends, with a result or without; at once when it can't be drawn. */
export const openOverlay = <Result = undefined>(draw: (end: (result?: Result) => void) => ReactNode) =>
  new Promise<Result | undefined>((resolve) => {
    const key = nextKey++;
    const end = (result?: Result) => {
      change(overlays.filter((overlay) => overlay.key !== key));
      resolve(result);
    };
    change([...overlays, { key, content: draw(end), end }]);
  });

export const getOverlays = () => overlays;

export function subscribeToOverlays(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
