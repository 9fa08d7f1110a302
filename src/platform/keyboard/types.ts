/**
 * How far the keyboard reaches up from the lower end of the window, in points. Screens that are not in front pass false:
 * they stay as they are.
 */
export type UseKeyboardHeight = (isInFront: boolean) => number;
