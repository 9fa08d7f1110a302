import { element } from '@/platform/dom/element';
import type { FocusRingInFront, MoveKeyboardTo, RememberFocus, UseFocusHandover } from './types';

/** Where the keyboard is, or will be again. */
interface Place {
  control: HTMLElement;
}

/** Who uses a mouse misses nothing, and a text field would open the keyboard of a phone again. */
let current: Place | undefined;
const places = new Set<Place>();

export const rememberFocus: RememberFocus = () => {
  if (!current) return () => undefined;
  const place = { ...current };
  places.add(place);
  return () => {
    places.delete(place);
    // What was chosen meanwhile may have disabled it until the answer.
    current = place;
    requestAnimationFrame(() => place.control.focus());
  };
};

export const moveKeyboardTo: MoveKeyboardTo = (field) => {
  if (current) field.focus();
};

/** Browsers give the focus to nobody when its control is deleted, or disabled for a while. */
export const useFocusHandover: UseFocusHandover = () => () => undefined;

const observer = new MutationObserver((changes) => {
  for (const place of current ? [current, ...places] : places)
    if (!place.control.isConnected) place.control = findNeighbour(place.control, changes) ?? place.control;
  if (document.activeElement === document.body) current?.control.focus();
});

window.addEventListener('focusin', ({ target }) => {
  const isKeyboard = target instanceof HTMLElement && target.matches(':focus-visible:not(input, textarea)');
  current = isKeyboard ? { control: target } : undefined;
  if (!isKeyboard) return;
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  // Browsers are content with an edge of it, as of a card in a row that goes on beside the screen.
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});
const forgetCurrent = () => {
  current = undefined;
};
window.addEventListener('pointerdown', forgetCurrent);
/**
 * Who goes on by themselves must not be fetched back: on its way the focus is nowhere for a moment, in which the page may
 * change, and from the last control it goes to the browser's own buttons.
 */
window.addEventListener('keydown', ({ key }) => key === 'Tab' && forgetCurrent(), true);
window.addEventListener('focusout', ({ relatedTarget }) => relatedTarget && forgetCurrent(), true);
/** A key that is held down presses once: by then the focus may be at the next "Delete". */
window.addEventListener(
  'keydown',
  (event) => {
    if (event.repeat && event.key === 'Enter' && current) event.preventDefault();
  },
  true,
);

const CONTROLS = ':is(a[href], button, input, textarea, [tabindex="0"]):not(:disabled, [tabindex="-1"])';

/** The next control after what was removed, or else the one before; rather in the same list than after it. */
function findNeighbour(removed: Node, changes: MutationRecord[]) {
  const change = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(removed)));
  if (!change) return undefined;
  const { target, previousSibling } = change;
  const isAfter = (control: Node) => {
    const position = (previousSibling ?? target).compareDocumentPosition(control);
    return Boolean(position & FOLLOWING) && !(previousSibling && position & CONTAINED_BY);
  };
  for (let scope = target as HTMLElement | null; scope; scope = scope.parentElement) {
    const controls = [...scope.querySelectorAll<HTMLElement>(CONTROLS)];
    if (controls.length > 0) return controls.find(isAfter) ?? controls.at(-1);
  }
  return undefined;
}

const { DOCUMENT_POSITION_FOLLOWING: FOLLOWING, DOCUMENT_POSITION_CONTAINED_BY: CONTAINED_BY } = Node;

export const focusRingInFront: FocusRingInFront = { dataSet: { focusRing: 'front' } };

/** The control's own ring once more, above its content, with an edge that keeps it apart from a picture of its colour. */
const css = `
[data-focus-ring]:focus-visible::after {
  content: ''; position: absolute; inset: 0; z-index: 1; pointer-events: none;
  border-radius: inherit; outline: inherit; outline-offset: inherit;
  filter: drop-shadow(0 0 1px var(--platform-surface)) drop-shadow(0 0 1px var(--platform-surface));
}`;
document.head.append(element('style', { textContent: css }));
