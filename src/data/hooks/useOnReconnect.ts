import { useEffect, useEffectEvent } from 'react';
import { subscribeToReconnect } from '@/data/api/connection';

/** Hears that the server can be reached again, for what may have changed meanwhile. What has failed takes `useRetryOnError`. */
export function useOnReconnect(onReturn: () => void) {
  const tell = useEffectEvent(onReturn);
  useEffect(() => subscribeToReconnect(() => tell()), []);
}
