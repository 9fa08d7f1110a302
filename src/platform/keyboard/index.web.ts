import type { UseKeyboardHeight } from './types';

/** Always 0: browsers resize or scroll the page themselves. */
export const useKeyboardHeight: UseKeyboardHeight = () => 0;
