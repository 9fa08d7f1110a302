/** Shows a short text that disappears after a few seconds. */
export type ShowToast = (text: string) => void;
