import type { UseRunAfterPress } from './types';

/** Runs the change at once: on phones, pressing a button doesn't blur the text field. */
export const useRunAfterPress: UseRunAfterPress = () => (change) => change();
