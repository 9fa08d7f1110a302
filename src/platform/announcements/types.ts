/** Makes the screen reader read a text, for changes that are otherwise only visible. */
export type Announce = (text: string) => void;
