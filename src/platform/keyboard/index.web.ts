import type { UseKeyboardHeight } from './types';

/** Browsers move the page by themselves. */
export const useKeyboardHeight: UseKeyboardHeight = () => 0;
