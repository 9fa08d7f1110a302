import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Stores which control has the keyboard focus. The returned function restores it, or focuses a neighbour if the control
 * is gone.
 */
export type SaveKeyboardFocus = () => () => void;

/** Clears the stored focus when a screen closes, so that no neighbour of its last button gets focused. */
export type DiscardSavedFocus = () => void;

/**
 * Focuses the title of a page that has just opened, so that screen readers read it. A field with autofocus keeps the
 * focus.
 */
export type FocusPageTitle = () => void;

/** Focuses a text field if the user has just pressed a button with the keyboard. */
export type FocusIfUsingKeyboard = (field: { focus(): void }) => void;

/**
 * For controls that may remove themselves, such as the menu of a row with "Delete": moves the screen reader's focus to
 * the nearest control of this kind. Call the returned function when the control is used.
 */
export type UseFocusNearestOnRemoval = (control: RefObject<View | null>) => () => void;

/** Props for controls with images or fills: draws the focus ring above their content. */
export type FocusRingOnTopProps = { dataSet?: Record<string, string> };
