import type { BlockBackButton, CloseOverlays, RegisterOverlay } from './types';

/** Does nothing: the back button of a browser can't be disabled. */
export const blockBackButton: BlockBackButton = () => () => undefined;

interface RegisteredOverlay {
  close: (() => unknown) | undefined;
  /** Id of the page below the overlay. */
  page: unknown;
}

/** Open overlays, the topmost last. Each has its own history entry, with the same state as the page below it. */
const registeredOverlays: RegisteredOverlay[] = [];
/**
 * Callbacks for `popstate` events that this module has caused, for example by removing the history entry of a closed
 * overlay.
 */
const popstateCallbacks: (() => void)[] = [];
/** Whether the navigator is going back to an earlier page. */
let isPageClosing = false;

/**
 * History changes that are postponed until the pending `popstate` event. Browsers would otherwise apply them to the
 * wrong entry.
 */
const queuedHistoryCalls: (() => void)[] = [];
const runAfterPendingPopstate = (changeHistory: () => void) =>
  void (popstateCallbacks.length ? queuedHistoryCalls.push(changeHistory) : changeHistory());

const pushState = window.history.pushState.bind(window.history);
window.history.pushState = (...entry) => runAfterPendingPopstate(() => pushState(...entry));

export const registerOverlay: RegisterOverlay = (close) => {
  const item: RegisteredOverlay = { close, page: undefined };
  registeredOverlays.push(item);
  addHistoryEntry(item);

  return async () => {
    const index = registeredOverlays.indexOf(item);
    if (index === -1) return;
    registeredOverlays.splice(index, 1);
    // Keep the entry if the app has opened another page since. If the page itself is closing, its entry is removed with
    // it.
    if (isPageClosing || getHistoryEntryId() !== item.page) return;
    await new Promise<void>((resolve) =>
      runAfterPendingPopstate(() => {
        popstateCallbacks.push(resolve);
        window.history.back();
      }),
    );
  };
};

/** Does nothing: opening a deep link reloads the app in a browser. */
export const closeOverlays: CloseOverlays = async () => undefined;

/** Returns the id that React Navigation stores in the state of each history entry. */
const getHistoryEntryId = (): unknown => window.history.state?.id;

const addHistoryEntry = (item: RegisteredOverlay) => {
  item.page = getHistoryEntryId();
  window.history.pushState(window.history.state, '');
};

/**
 * Goes back further by the number of open overlays, because the navigator only counts pages. The overlays stay open,
 * for example an alert that appears while a page closes.
 */
const goInHistory = window.history.go.bind(window.history);
window.history.go = (distance = 0) =>
  runAfterPendingPopstate(() => {
    isPageClosing = distance < 0;
    goInHistory(isPageClosing ? distance - registeredOverlays.length : distance);
  });

window.addEventListener(
  'popstate',
  (event) => {
    if (isPageClosing) {
      isPageClosing = false;
      registeredOverlays.forEach(addHistoryEntry);
      return;
    }
    const popstateCallback = popstateCallbacks.shift();
    const topmostOverlay = registeredOverlays.at(-1);
    if (!popstateCallback && !topmostOverlay) return;
    // Otherwise the navigator would close the page.
    event.stopImmediatePropagation();
    if (popstateCallback) {
      popstateCallback();
      while (popstateCallbacks.length === 0 && queuedHistoryCalls.length) queuedHistoryCalls.shift()?.();
    } else if (topmostOverlay?.close) {
      registeredOverlays.pop();
      topmostOverlay.close();
    } else {
      popstateCallbacks.push(() => undefined);
      window.history.forward();
    }
  },
  { capture: true },
);
