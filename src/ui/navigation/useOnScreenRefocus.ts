import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `onReturn` when the page gets the focus again after another page has covered it. */
export function useOnScreenRefocus(onReturn: () => void) {
  const isFocused = useIsFocused();
  const wasCovered = useRef(false);
  const notify = useEffectEvent(onReturn);

  useEffect(() => {
    if (isFocused && wasCovered.current) notify();
    wasCovered.current = !isFocused;
  }, [isFocused]);
}
