/** Has the screen reader say what somebody who sees the screen notices by themselves. */
export type Announce = (text: string) => void;
