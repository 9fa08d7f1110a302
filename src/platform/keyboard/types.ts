/**
 * Returns the height of the keyboard, measured from the bottom of the window. Pass false on screens that aren't
 * focused, so that they keep their layout.
 */
export type UseKeyboardHeight = (isInFront: boolean) => number;
