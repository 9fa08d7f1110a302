import { useEffect, useEffectEvent, useRef } from 'react';
import { type ApiError, isRetryable } from '@/data/api/apiError';
import { scheduleRetry } from '@/data/api/connection';
import { MINUTE } from '@/data/dates/durations';

const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 10 * MINUTE;

/**
 * Retries as long as there is an `error`: when the app has reconnected, or after a pause if the server has failed. The
 * pauses grow, so that many phones don't overload the server.
 */
export function useRetryOnError(retry: () => void, error: ApiError | undefined) {
  const retryNow = useEffectEvent(retry);
  const latest = useRef({ pause: 0, time: 0 });

  useEffect(() => {
    if (!error || !isRetryable(error)) return undefined;
    const isTroubleOver = Date.now() - latest.current.time > LONGEST_PAUSE;
    const pause = isTroubleOver ? FIRST_PAUSE : Math.min(2 * latest.current.pause, LONGEST_PAUSE);
    return scheduleRetry(() => {
      latest.current = { pause, time: Date.now() };
      retryNow();
    }, pause);
  }, [error]);
}
