import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Hears of the page coming back into view after another one covered it. */
export function useOnScreenRefocus(onReturn: () => void) {
  const isFocused = useIsFocused();
  const wasCovered = useRef(false);
  const tell = useEffectEvent(onReturn);

  useEffect(() => {
    if (isFocused && wasCovered.current) tell();
    wasCovered.current = !isFocused;
  }, [isFocused]);
}
