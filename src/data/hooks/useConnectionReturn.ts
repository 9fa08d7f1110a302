import { useEffect, useEffectEvent } from 'react';
import { subscribeToConnectionReturn } from '@/data/api/connection';

/** Hears that the server can be reached again, for what may have changed meanwhile. What has failed takes `useAskAgain`. */
export function useConnectionReturn(onReturn: () => void) {
  const tell = useEffectEvent(onReturn);
  useEffect(() => subscribeToConnectionReturn(() => tell()), []);
}
