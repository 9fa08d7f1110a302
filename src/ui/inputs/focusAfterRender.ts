import type { RefObject } from 'react';

/** Focuses a field after the next render, because forms often re-render right before. */
export function focusAfterRender(input: RefObject<{ focus(): void } | null>) {
  requestAnimationFrame(() => requestAnimationFrame(() => input.current?.focus()));
}
