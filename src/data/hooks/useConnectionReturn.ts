import { useEffect, useEffectEvent } from 'react';
import { subscribeToConnectionReturn } from '@/data/api/connection';

/** Hears that the server can be reached again; with `hasFailed` only for as long as that is so. */
export function useConnectionReturn(onReturn: () => void, hasFailed?: boolean) {
  const tell = useEffectEvent(onReturn);
  useEffect(
    () => (hasFailed === false ? undefined : subscribeToConnectionReturn(() => tell(), hasFailed)),
    [hasFailed],
  );
}
