/** Notes which button the keyboard is at. The answer puts it back there. */
export type RememberFocus = () => () => void;

/** Props of a control that holds pictures or fills: the ring of the keyboard's focus is drawn in front of them. */
export type FocusRingInFront = { dataSet?: Record<string, string> };
