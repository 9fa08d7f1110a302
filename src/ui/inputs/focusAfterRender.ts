import type { RefObject } from 'react';

/** Fields are often focused right after a change that draws the form again: that comes first. */
export function focusAfterRender(input: RefObject<{ focus(): void } | null>) {
  requestAnimationFrame(() => requestAnimationFrame(() => input.current?.focus()));
}
