import type { ReactNode } from 'react';
import { keepPlace } from './screenReaderPlace';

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

/** The same for what asks something. What follows from the answer is said after the control that asked it. */
export async function openQuestion<Result>(draw: (end: (result?: Result) => void) => ReactNode) {
  const returnToPlace = keepPlace();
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
