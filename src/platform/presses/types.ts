/**
 * Gives a field what does something once the press that took its focus has ended: an error that shows earlier moves what
 * is being pressed away from under the finger, or disables it, before the press counts.
 */
export type UseAfterPress = () => (change: () => void) => void;
