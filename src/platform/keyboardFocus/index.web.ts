import { createDomElement } from '@/platform/dom/createDomElement';
import type {
  DiscardSavedFocus,
  FocusIfUsingKeyboard,
  FocusPageTitle,
  FocusRingOnTopProps,
  SaveKeyboardFocus,
  UseFocusNearestOnRemoval,
} from './types';

/** A control that has the keyboard focus, or will get it back. */
interface SavedFocus {
  control: HTMLElement;
}

/**
 * The focused control, only set for keyboard users: restoring the focus is useless for mouse users, and would open the
 * on-screen keyboard for a text field.
 */
let currentFocus: SavedFocus | undefined;
const savedFocuses = new Set<SavedFocus>();

export const saveKeyboardFocus: SaveKeyboardFocus = () => {
  if (!currentFocus) return () => undefined;
  const place = { ...currentFocus };
  savedFocuses.add(place);
  return () => {
    savedFocuses.delete(place);
    // Restore it even if the control is disabled right now, for example until the response to a choice arrives.
    currentFocus = place;
    requestAnimationFrame(() => place.control.focus());
  };
};

export const discardSavedFocus: DiscardSavedFocus = () => {
  currentFocus = undefined;
  titleObserver.disconnect();
};

/** Whether the user has interacted with the page. Before that, the browser announces the title itself. */
let hasUserInteracted = false;
const recordInteraction = () => {
  hasUserInteracted = true;
};
window.addEventListener('click', recordInteraction, true);
window.addEventListener('keydown', recordInteraction, true);

export const focusPageTitle: FocusPageTitle = () => {
  if (!hasUserInteracted) return;
  titleObserver.observe(document.body, { childList: true, subtree: true });
  requestAnimationFrame(focusTitleOnceRendered);
};

/** Focuses the title of the page. Called after each DOM change, because the title may wait for code or data. */
function focusTitleOnceRendered() {
  const titles = [...document.querySelectorAll<HTMLElement>('h1[aria-level="1"]')];
  const title = titles.find((each) => each.textContent && each.checkVisibility());
  if (!title) return;
  titleObserver.disconnect();
  const { activeElement } = document;
  // The active element may be on a page that has just been covered.
  if (activeElement !== document.body && activeElement?.checkVisibility()) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}
const titleObserver = new MutationObserver(focusTitleOnceRendered);

export const focusIfUsingKeyboard: FocusIfUsingKeyboard = (field) => {
  if (currentFocus) field.focus();
};

/** Does nothing: the observer below handles removed and disabled controls. */
export const useFocusNearestOnRemoval: UseFocusNearestOnRemoval = () => () => undefined;

const removalObserver = new MutationObserver((changes) => {
  for (const place of currentFocus ? [currentFocus, ...savedFocuses] : savedFocuses)
    if (!place.control.isConnected) place.control = findNextControl(place.control, changes) ?? place.control;
  if (document.activeElement === document.body) currentFocus?.control.focus();
});

window.addEventListener('focusin', ({ target }) => {
  const isKeyboard = target instanceof HTMLElement && target.matches(':focus-visible:not(input, textarea, h1)');
  currentFocus = isKeyboard ? { control: target } : undefined;
  if (!isKeyboard) return;
  removalObserver.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  // Scroll it fully into view. Browsers stop once an edge is visible, for example of a card in a horizontal list.
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});
window.addEventListener('pointerdown', discardSavedFocus);
/**
 * Stops restoring the focus when the user moves it. Between two controls nothing is focused for a moment, in which the
 * page may change; after the last control, the focus moves to the browser's toolbar.
 */
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key !== 'Tab') return;
    discardSavedFocus();
    handleTabInToolbar(event);
  },
  true,
);
window.addEventListener('focusout', ({ relatedTarget }) => relatedTarget && discardSavedFocus(), true);
/** Ignores auto-repeat of Enter: after the first press, the focus may have moved to the next "Delete" button. */
window.addEventListener(
  'keydown',
  (event) => {
    if (event.repeat && event.key === 'Enter' && currentFocus) event.preventDefault();
  },
  true,
);

/** The text field from which Tab moved the focus into the formatting toolbar. */
let fieldBeforeToolbar: HTMLElement | undefined;

/**
 * Puts the formatting toolbar into the tab order after its text field. In the DOM it is after all fields, and
 * disappears when the next field gets the focus.
 */
function handleTabInToolbar(event: KeyboardEvent) {
  const bar = [...document.querySelectorAll('[role=toolbar]')].find((each) => each.checkVisibility());
  if (!bar) return;
  const buttons = [...bar.querySelectorAll<HTMLElement>(CONTROL_SELECTOR)];
  const focused = document.activeElement as HTMLElement;
  const position = buttons.indexOf(focused);
  if (position < 0 && !event.shiftKey) {
    fieldBeforeToolbar = focused;
    event.preventDefault();
    buttons[0]?.focus();
  } else if (position === (event.shiftKey ? 0 : buttons.length - 1)) {
    // The browser then moves the focus from this field to the next one.
    fieldBeforeToolbar?.focus();
    if (event.shiftKey) event.preventDefault();
  }
}

const CONTROL_SELECTOR = ':is(a[href], button, input, textarea, [tabindex="0"]):not(:disabled, [tabindex="-1"])';

/** Returns the control after the removed one, or else the one before it. Prefers controls in the same list. */
function findNextControl(removed: Node, changes: MutationRecord[]) {
  const change = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(removed)));
  if (!change) return undefined;
  const { target, previousSibling } = change;
  const isAfter = (control: Node) => {
    const position = (previousSibling ?? target).compareDocumentPosition(control);
    return Boolean(position & FOLLOWING) && !(previousSibling && position & CONTAINED_BY);
  };
  for (let scope = target as HTMLElement | null; scope; scope = scope.parentElement) {
    const controls = [...scope.querySelectorAll<HTMLElement>(CONTROL_SELECTOR)];
    if (controls.length > 0) return controls.find(isAfter) ?? controls.at(-1);
  }
  return undefined;
}

const { DOCUMENT_POSITION_FOLLOWING: FOLLOWING, DOCUMENT_POSITION_CONTAINED_BY: CONTAINED_BY } = Node;

export const focusRingOnTopProps: FocusRingOnTopProps = { dataSet: { focusRing: 'front' } };

/**
 * Draws the focus ring again above the control's content, with an outline in the surface colour so that it stands out
 * from images.
 */
const css = `
h1:focus { outline: none; }
[data-focus-ring]:focus-visible::after {
  content: ''; position: absolute; inset: 0; z-index: 1; pointer-events: none;
  border-radius: inherit; outline: inherit; outline-offset: inherit;
  filter: drop-shadow(0 0 1px var(--platform-surface)) drop-shadow(0 0 1px var(--platform-surface));
}`;
document.head.append(createDomElement('style', { textContent: css }));
