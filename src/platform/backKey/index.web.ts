import type { CoverPage, HoldBackKey, UncoverPage } from './types';

/** Does nothing: the back button of a browser can't be disabled. */
export const holdBackKey: HoldBackKey = () => () => undefined;

interface Opened {
  close: (() => unknown) | undefined;
  /** Id of the page below the overlay. */
  page: unknown;
}

/** Open overlays, the topmost last. Each has a history entry with the same state as its page. */
const opened: Opened[] = [];
/**
 * Callbacks for `popstate` events that this module has caused, for example by removing the history entry of a closed
 * overlay.
 */
const leaving: (() => void)[] = [];
/** Whether the navigator is going back to an earlier page. */
let isPageClosing = false;

/**
 * History changes that are postponed until the pending `popstate` event. Browsers would otherwise apply them to the
 * wrong entry.
 */
const waiting: (() => void)[] = [];
const inTurn = (step: () => void) => void (leaving.length ? waiting.push(step) : step());

const pushState = window.history.pushState.bind(window.history);
window.history.pushState = (...entry) => inTurn(() => pushState(...entry));

export const coverPage: CoverPage = (close) => {
  const item: Opened = { close, page: undefined };
  opened.push(item);
  addEntry(item);

  return async () => {
    const index = opened.indexOf(item);
    if (index === -1) return;
    opened.splice(index, 1);
    // Keep the entry if the app has opened another page since. If the page itself is closing, its entry is removed with
    // it.
    if (isPageClosing || getPageId() !== item.page) return;
    await new Promise<void>((resolve) =>
      inTurn(() => {
        leaving.push(resolve);
        window.history.back();
      }),
    );
  };
};

/** Does nothing: opening a deep link reloads the app in a browser. */
export const uncoverPage: UncoverPage = async () => undefined;

/** Returns the id that React Navigation stores in the state of each history entry. */
const getPageId = (): unknown => window.history.state?.id;

const addEntry = (item: Opened) => {
  item.page = getPageId();
  window.history.pushState(window.history.state, '');
};

/**
 * Goes back further by the number of open overlays, because the navigator only counts pages. The overlays stay open,
 * for example an alert that appears while a page closes.
 */
const go = window.history.go.bind(window.history);
window.history.go = (distance = 0) =>
  inTurn(() => {
    isPageClosing = distance < 0;
    go(isPageClosing ? distance - opened.length : distance);
  });

window.addEventListener(
  'popstate',
  (event) => {
    if (isPageClosing) {
      isPageClosing = false;
      opened.forEach(addEntry);
      return;
    }
    const leave = leaving.shift();
    const uppermost = opened.at(-1);
    if (!leave && !uppermost) return;
    // Otherwise the navigator would close the page.
    event.stopImmediatePropagation();
    if (leave) {
      leave();
      while (leaving.length === 0 && waiting.length) waiting.shift()?.();
    } else if (uppermost?.close) {
      opened.pop();
      uppermost.close();
    } else {
      leaving.push(() => undefined);
      window.history.forward();
    }
  },
  { capture: true },
);
