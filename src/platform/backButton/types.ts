/** Disables Android's back button until the returned function is called. */
export type BlockBackButton = () => () => void;

/**
 * Registers an overlay, such as a menu, so that the browser's back button closes it instead of the page. Without
 * `close`, the back button does nothing. The returned function unregisters the overlay when it was closed in another
 * way; await it before you open another page.
 */
export type RegisterOverlay = (close: (() => unknown) | undefined) => () => Promise<void>;

/** Closes all overlays before a deep link or push notification opens a page. */
export type CloseOverlays = () => Promise<void>;
