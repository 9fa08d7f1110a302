/** Takes every press of the system's back key, until the function that it returns is called. */
export type HoldBackKey = () => () => void;

/**
 * Tells of something that has opened over the page. The browser's way back closes it and leaves the page as it is; without
 * `close` both stay. The function that it returns is for what closes otherwise; once it has resolved the app may go on to
 * another page.
 */
export type CoverPage = (close: (() => unknown) | undefined) => () => Promise<void>;

/** Closes everything that has opened over the page, before somebody comes to another one from outside the app. */
export type UncoverPage = () => Promise<void>;
