import type { CloseOnBack, HoldBackKey } from './types';

/** Nothing can take a browser's own button away. */
export const holdBackKey: HoldBackKey = () => () => undefined;

interface Opened {
  close: () => void;
  /** What it lies over. */
  page: unknown;
}

/** What to close, the uppermost last. Each has an entry in the browser's history that looks like that of its page. */
const opened: Opened[] = [];
/** Wait until an entry that is no longer needed is gone. */
const leaving: (() => void)[] = [];
/** What stays open while the navigator goes back to an earlier page beneath it. */
let staying: Opened[] = [];

export const closeOnBack: CloseOnBack = (close) => {
  const item: Opened = { close, page: getPageId() };
  opened.push(item);
  addEntry();

  return async () => {
    const index = opened.indexOf(item);
    if (index === -1) return;
    opened.splice(index, 1);
    // The app may have gone on to another page beneath.
    if (getPageId() !== item.page) return;
    await new Promise<void>((resolve) => {
      leaving.push(resolve);
      window.history.back();
    });
  };
};

/** The navigator marks its entries. */
const getPageId = (): unknown => window.history.state?.id;

const addEntry = () => window.history.pushState(window.history.state, '');

/** The navigator counts pages only. What opens just as a page closes, as an alert does, has its entry above that page. */
const go = window.history.go.bind(window.history);
window.history.go = (distance = 0) => {
  staying = distance < 0 ? opened.filter(({ page }) => page === getPageId()) : [];
  go(distance - staying.length);
};

window.addEventListener(
  'popstate',
  (event) => {
    if (staying.length > 0) {
      for (const item of staying) {
        item.page = getPageId();
        addEntry();
      }
      staying = [];
      return;
    }
    const leave = leaving.shift() ?? opened.pop()?.close;
    if (!leave) return;
    // The navigator would leave the page.
    event.stopImmediatePropagation();
    leave();
  },
  { capture: true },
);
