import { useEffect, useRef } from 'react';
import type { UseRunAfterPress } from './types';

export const useRunAfterPress: UseRunAfterPress = () => {
  /** Whether a press has just started, which is when browsers move the focus. */
  const isPressBeginning = useRef(false);

  useEffect(() => {
    const begin = () => {
      isPressBeginning.current = true;
      setTimeout(() => {
        isPressBeginning.current = false;
      });
    };
    window.addEventListener('mousedown', begin, true);
    return () => window.removeEventListener('mousedown', begin, true);
  }, []);

  return (change) => {
    // Wait for the click, which follows `mouseup` immediately.
    if (isPressBeginning.current)
      window.addEventListener('mouseup', () => setTimeout(change), { capture: true, once: true });
    else change();
  };
};
