import { useEffect, useEffectEvent, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';
import { useAskAgain } from './useAskAgain';
import { useIsPageInFront } from './useIsPageInFront';
import { usePageRenewals } from './usePageRenewals';

const INTERVAL = 30_000;

export interface RepeatedCall {
  /** An answer is on its way that somebody waits for: the first one, or one that they wished for. */
  isLoading: boolean;
  /** There has been an answer. It stays while news fail. */
  isKnown: boolean;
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
export function useRepeatedCall<Args>(call: StoreCall<Args, unknown>, args: Args): RepeatedCall {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isInFront = useIsPageInFront();
  const renewals = usePageRenewals();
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
  useAskAgain(askAgain, error);
  const refresh = () => {
    setLatest({});
    askAgain();
  };
  return { isLoading, isKnown: answered === question, error, refresh };
}
