/** Keeps the screen on until the returned function is called. Never throws. */
export type KeepAwake = () => () => void;
