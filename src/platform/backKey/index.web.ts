import type { CoverPage, HoldBackKey, UncoverPage } from './types';

/** Nothing can take a browser's own button away. */
export const holdBackKey: HoldBackKey = () => () => undefined;

interface Opened {
  close: (() => unknown) | undefined;
  /** What it lies over. */
  page: unknown;
}

/** What to close, the uppermost last. Each has an entry in the browser's history that looks like that of its page. */
const opened: Opened[] = [];
/** Wait until the browser has gone to another entry for them, such as from one that is no longer needed. */
const leaving: (() => void)[] = [];
/** The navigator is on its way back to an earlier page. */
let isPageClosing = false;

/** What the app does with the history meanwhile. A browser would mix it up with the step that is still on its way. */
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
    // The app may have gone on to another page beneath. One that closes takes the entry along.
    if (isPageClosing || getPageId() !== item.page) return;
    await new Promise<void>((resolve) =>
      inTurn(() => {
        leaving.push(resolve);
        window.history.back();
      }),
    );
  };
};

/** A link from outside loads the app anew. */
export const uncoverPage: UncoverPage = async () => undefined;

/** The navigator marks its entries. */
const getPageId = (): unknown => window.history.state?.id;

const addEntry = (item: Opened) => {
  item.page = getPageId();
  window.history.pushState(window.history.state, '');
};

/** The navigator counts pages only. What lies over them stays open, as the alert does that comes while a page closes. */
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
    // The navigator would leave the page.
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
