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
  /** An answer is on its way that somebody waits for: the first one, or one that they wished for. */
  isLoading: boolean;
  /** There has been an answer. It stays while news fail. */
  hasResponse: boolean;
  /** Why the latest call failed. */
  error?: ApiError;
  /** Asks at once. */
  refresh: () => void;
}

/**
 * Keeps what a page shows up to date for as long as somebody may be looking at it, and asks at once when they come back
 * and whenever a page is to be read anew. After a call that failed the next one follows, whatever was the reason: who
 * stands in front of the server may refuse, too, and nobody could tell when that is over.
 */
export function usePolling<Args>(call: ThunkCreator<Args, unknown>, args: Args): PollingState {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isInFront = useIsPageVisible();
  const renewals = usePageRefetchKey();
  const question = JSON.stringify([args, viewer]);
  const [answered, setAnswered] = useState<string>();
  const [latest, setLatest] = useState<{ question?: string; error?: ApiError }>({});
  const [attempt, setAttempt] = useState(0);

  const ask = useEffectEvent(() => dispatch(call(args)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt or renewal asks the same at once.
  useEffect(() => {
    if (!isInFront) return;
    let isAsking = true;
    const tell = (error?: ApiError) => {
      if (!isAsking) return;
      setLatest({ question, error });
      if (!error) setAnswered(question);
    };
    const run = () => ask().then(() => tell(), tell);
    const timer = setInterval(run, INTERVAL);
    run();
    return () => {
      isAsking = false;
      clearInterval(timer);
    };
  }, [question, attempt, renewals, isInFront]);

  const isLoading = latest.question !== question;
  const error = isLoading ? undefined : latest.error;
  const askAgain = () => setAttempt(attempt + 1);
  useRetryOnError(askAgain, error);
  const refresh = () => {
    setLatest({});
    askAgain();
  };
  return { isLoading, hasResponse: answered === question, error, refresh };
}
