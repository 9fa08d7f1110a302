/** Returns whether the text was copied. Never throws. */
export type CopyToClipboard = (text: string) => Promise<boolean>;
