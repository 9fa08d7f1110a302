import type { UseAfterPress } from './types';

/** On phones a press leaves the focus where it is. */
export const useAfterPress: UseAfterPress = () => (change) => change();
