import type { RememberFocus } from './types';

export const rememberFocus: RememberFocus = () => {
  const element = document.activeElement;
  // Who uses a mouse misses nothing, and a text field would open the keyboard of a phone again.
  if (!(element instanceof HTMLElement) || !element.matches(':focus-visible:not(input, textarea)'))
    return () => undefined;
  return () => requestAnimationFrame(() => element.focus());
};
