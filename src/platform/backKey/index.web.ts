import type { CloseOnBack, HoldBackKey } from './types';

/** Nothing can take a browser's own button away. */
export const holdBackKey: HoldBackKey = () => () => undefined;

/** What to close, the uppermost last. Each has an entry in the browser's history that looks like that of its page. */
const opened: (() => void)[] = [];
/** Wait until an entry that is no longer needed is gone. */
const leaving: (() => void)[] = [];

export const closeOnBack: CloseOnBack = (close) => {
  const page = getPageId();
  opened.push(close);
  window.history.pushState(window.history.state, '');

  return async () => {
    const index = opened.indexOf(close);
    if (index === -1) return;
    opened.splice(index, 1);
    // The app may have gone on to another page beneath.
    if (getPageId() !== page) return;
    await new Promise<void>((resolve) => {
      leaving.push(resolve);
      window.history.back();
    });
  };
};

/** The navigator marks its entries. */
const getPageId = (): unknown => window.history.state?.id;

window.addEventListener(
  'popstate',
  (event) => {
    const go = leaving.shift() ?? opened.pop();
    if (!go) return;
    // The navigator would leave the page.
    event.stopImmediatePropagation();
    go();
  },
  { capture: true },
);
