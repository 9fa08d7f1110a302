/** Shows a short text that goes away by itself. */
export type ShowToast = (text: string) => void;
