/** Notes which button the keyboard is at. The answer puts it back there. */
export type RememberFocus = () => () => void;
