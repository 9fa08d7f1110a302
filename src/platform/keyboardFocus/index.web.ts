import { element } from '@/platform/dom/element';
import type {
  BeginAtTitle,
  FocusRingInFront,
  ForgetFocus,
  MoveKeyboardTo,
  RememberFocus,
  UseFocusHandover,
} from './types';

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

export const forgetFocus: ForgetFocus = () => {
  current = undefined;
  newPage.disconnect();
};

/** The first page is opened by the browser, which says its title, too. */
let isUsed = false;
const noteUse = () => {
  isUsed = true;
};
window.addEventListener('click', noteUse, true);
window.addEventListener('keydown', noteUse, true);

export const beginAtTitle: BeginAtTitle = () => {
  if (!isUsed) return;
  newPage.observe(document.body, { childList: true, subtree: true });
  requestAnimationFrame(findTitle);
};

/** It may come late: a page waits for its code, and for what it is about. */
function findTitle() {
  const titles = [...document.querySelectorAll<HTMLElement>('h1[aria-level="1"]')];
  const title = titles.find((each) => each.textContent && each.checkVisibility());
  if (!title) return;
  newPage.disconnect();
  const { activeElement } = document;
  // What has just been covered may still have the focus.
  if (activeElement !== document.body && activeElement?.checkVisibility()) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}
const newPage = new MutationObserver(findTitle);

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
  const isKeyboard = target instanceof HTMLElement && target.matches(':focus-visible:not(input, textarea, h1)');
  current = isKeyboard ? { control: target } : undefined;
  if (!isKeyboard) return;
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  // Browsers are content with an edge of it, as of a card in a row that goes on beside the screen.
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});
window.addEventListener('pointerdown', forgetFocus);
/**
 * Who goes on by themselves must not be fetched back: on its way the focus is nowhere for a moment, in which the page may
 * change, and from the last control it goes to the browser's own buttons.
 */
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key !== 'Tab') return;
    forgetFocus();
    leadThroughBar(event);
  },
  true,
);
window.addEventListener('focusout', ({ relatedTarget }) => relatedTarget && forgetFocus(), true);
/** A key that is held down presses once: by then the focus may be at the next "Delete". */
window.addEventListener(
  'keydown',
  (event) => {
    if (event.repeat && event.key === 'Enter' && current) event.preventDefault();
  },
  true,
);

/** Where the tab key has come from into a bar of buttons. */
let field: HTMLElement | undefined;

/**
 * The bar with the buttons for a text stands below all fields, and the next one takes it away: the tab key leads through
 * it first.
 */
function leadThroughBar(event: KeyboardEvent) {
  const bar = [...document.querySelectorAll('[role=toolbar]')].find((each) => each.checkVisibility());
  if (!bar) return;
  const buttons = [...bar.querySelectorAll<HTMLElement>(CONTROLS)];
  const focused = document.activeElement as HTMLElement;
  const position = buttons.indexOf(focused);
  if (position < 0 && !event.shiftKey) {
    field = focused;
    event.preventDefault();
    buttons[0]?.focus();
  } else if (position === (event.shiftKey ? 0 : buttons.length - 1)) {
    // The browser goes on from there.
    field?.focus();
    if (event.shiftKey) event.preventDefault();
  }
}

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
h1:focus { outline: none; }
[data-focus-ring]:focus-visible::after {
  content: ''; position: absolute; inset: 0; z-index: 1; pointer-events: none;
  border-radius: inherit; outline: inherit; outline-offset: inherit;
  filter: drop-shadow(0 0 1px var(--platform-surface)) drop-shadow(0 0 1px var(--platform-surface));
}`;
document.head.append(element('style', { textContent: css }));
