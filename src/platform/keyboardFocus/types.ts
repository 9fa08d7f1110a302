import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Notes which button the keyboard is at. The answer puts it back there, or beside it if the button is gone. */
export type RememberFocus = () => () => void;

/** For a screen that closes: what comes back is not a neighbour of the button that was pressed there. */
export type ForgetFocus = () => void;

/**
 * Has a page that has just opened begin at its title, which a screen reader says then. A field that takes the focus by
 * itself keeps it.
 */
export type BeginAtTitle = () => void;

/** Goes on to a field, for whoever has just pressed a button by a key. */
export type MoveKeyboardTo = (field: { focus(): void }) => void;

/**
 * For a control that may take itself away, such as the menu of a row with its "Delete": the focus of a screen reader then
 * goes on to the nearest of them. What the hook gives is called as the control is used.
 */
export type UseFocusHandover = (control: RefObject<View | null>) => () => void;

/** Props of a control that holds pictures or fills: the ring of the keyboard's focus is drawn in front of them. */
export type FocusRingInFront = { dataSet?: Record<string, string> };
