/** Keeps the screen on without a touch, until the function that it returns is called. Never fails. */
export type KeepAwake = () => () => void;
