/** Takes every press of the system's back key, until the function that it returns is called. */
export type HoldBackKey = () => () => void;

/**
 * Lets the way back close what has opened over the page, and leave the page as it is; without `close` both stay. The
 * function that it returns is for what closes otherwise; once it has resolved the app may go on to another page.
 */
export type CloseOnBack = (close: (() => void) | undefined) => () => Promise<void>;
