import { useEffect, useEffectEvent } from 'react';
import { subscribeToReconnect } from '@/data/api/connection';

/** Calls `onReconnect` after a lost connection, to refetch data that may have changed. See also `useRetryOnError`. */
export function useOnReconnect(onReconnect: () => void) {
  const notify = useEffectEvent(onReconnect);
  useEffect(() => subscribeToReconnect(() => notify()), []);
}
