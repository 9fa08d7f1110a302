import { useEffect, useState } from 'react';
import { scheduleRetry, subscribeToReconnect } from '@/data/api/connection';

const FIRST_RETRY_DELAY = 5000;
/** A picture that has not come by then may not exist: only another connection is a reason to look once more. */
const MAX_TIMED_RETRIES = 3;

/**
 * Counts the attempts to fetch a picture. With the number as its key, one that could not be fetched is drawn anew, after a
 * pause or once the connection is back.
 */
export function useImageRetry() {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<number>();

  useEffect(() => {
    if (failed === undefined) return undefined;
    const drawAnew = () => setAttempt(failed + 1);
    if (failed >= MAX_TIMED_RETRIES) return subscribeToReconnect(drawAnew);
    return scheduleRetry(drawAnew, FIRST_RETRY_DELAY * 2 ** failed);
  }, [failed]);

  return { attempt, onError: () => setFailed(attempt) };
}
