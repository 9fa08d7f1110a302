import { useEffect, useEffectEvent } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { subscribeToConnectionReturn } from '@/data/api/connection';

/** Hears that the server can be reached again, for what waits for it. */
export function useConnectionReturn(onReturn: () => void, isWaiting = true) {
  const tell = useEffectEvent(onReturn);
  useEffect(() => (isWaiting ? subscribeToConnectionReturn(() => tell()) : undefined), [isWaiting]);
}

/** The server could not be reached: unlike a refusal, that may be over soon. */
export const isUnanswered = (error: ApiError | undefined): boolean => error !== undefined && error.status === undefined;
