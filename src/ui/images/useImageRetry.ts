import { useEffect, useState } from 'react';
import { scheduleRetry, subscribeToReconnect } from '@/data/api/connection';

const FIRST_RETRY_DELAY = 5000;
/** After this many retries the image may not exist, so only a reconnect triggers another one. */
const MAX_TIMED_RETRIES = 3;

/**
 * Retries failed images after a growing delay, or when the device reconnects. Set `attempt` as the image's key, so that
 * each retry remounts the image.
 */
export function useImageRetry() {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<number>();

  useEffect(() => {
    if (failed === undefined) return undefined;
    const retry = () => setAttempt(failed + 1);
    if (failed >= MAX_TIMED_RETRIES) return subscribeToReconnect(retry);
    return scheduleRetry(retry, FIRST_RETRY_DELAY * 2 ** failed);
  }, [failed]);

  return { attempt, onError: () => setFailed(attempt) };
}
