import { element } from '@/platform/dom/element';
import type { FocusRingInFront, RememberFocus } from './types';

export const rememberFocus: RememberFocus = () => {
  const element = document.activeElement;
  // Who uses a mouse misses nothing, and a text field would open the keyboard of a phone again.
  if (!(element instanceof HTMLElement) || !element.matches(':focus-visible:not(input, textarea)'))
    return () => undefined;
  return () => requestAnimationFrame(() => element.focus());
};

export const focusRingInFront: FocusRingInFront = { dataSet: { focusRing: 'front' } };

/** The control's own ring once more, above its content. */
const css = `
[data-focus-ring]:focus-visible::after {
  content: ''; position: absolute; inset: 0; z-index: 1; pointer-events: none;
  border-radius: inherit; outline: inherit; outline-offset: inherit;
}`;
document.head.append(element('style', { textContent: css }));
