import { useEffect, useRef } from 'react';
import type { UseAfterPress } from './types';

export const useAfterPress: UseAfterPress = () => {
  /** True while the browser moves the focus to what is being pressed. */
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
    // The click follows the release at once.
    if (isPressBeginning.current)
      window.addEventListener('mouseup', () => setTimeout(change), { capture: true, once: true });
    else change();
  };
};
