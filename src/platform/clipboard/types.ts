/** Resolves to whether the text is on the clipboard; never fails. */
export type CopyToClipboard = (text: string) => Promise<boolean>;
