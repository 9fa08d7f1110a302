import { useEffect, useEffectEvent, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './organizationContext';
import { useIsPageVisible } from './useIsPageVisible';
import { usePageRefetchKey } from './usePageRefetchKey';
import { useRetryOnError } from './useRetryOnError';

const INTERVAL = 30_000;

export interface PollingState {
  /** Whether the user waits for a response: the first one, or after `refresh`. */
  isLoading: boolean;
  /** Whether there has been a response. Stays true if later requests fail. */
  hasResponse: boolean;
  error?: ApiError;
  /** Refetches immediately. */
  refresh: () => void;
}

/**
 * Polls while the page is visible. Refetches immediately when the page becomes visible again, and when
 * `usePageRefetchKey` changes. Continues after any error response, because a proxy may have sent it, and the problem
 * may be temporary.
 */
export function usePolling<Args>(call: ThunkCreator<Args, unknown>, args: Args): PollingState {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isInFront = useIsPageVisible();
  const refetchKey = usePageRefetchKey();
  const requestKey = JSON.stringify([args, viewer]);
  const [answered, setAnswered] = useState<string>();
  const [latest, setLatest] = useState<{ requestKey?: string; error?: ApiError }>({});
  const [attempt, setAttempt] = useState(0);

  const sendRequest = useEffectEvent(() => dispatch(call(args)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetches when `attempt` or `renewals` change.
  useEffect(() => {
    if (!isInFront) return;
    let isCurrent = true;
    const finish = (error?: ApiError) => {
      if (!isCurrent) return;
      setLatest({ requestKey, error });
      if (!error) setAnswered(requestKey);
    };
    const run = () => sendRequest().then(() => finish(), finish);
    const timer = setInterval(run, INTERVAL);
    run();
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [requestKey, attempt, refetchKey, isInFront]);

  const isLoading = latest.requestKey !== requestKey;
  const error = isLoading ? undefined : latest.error;
  const retry = () => setAttempt(attempt + 1);
  useRetryOnError(retry, error);
  const refresh = () => {
    setLatest({});
    retry();
  };
  return { isLoading, hasResponse: answered === requestKey, error, refresh };
}
