import { useEffect, useEffectEvent, useState } from 'react';
import { type ApiError, isDenied, isGone } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';
import { useAskAgain } from './useAskAgain';
import { useIsPageInFront } from './useIsPageInFront';

const INTERVAL = 30_000;

export interface RepeatedCall {
  /** The first answer is still to come. */
  isLoading: boolean;
  /** Why the latest call failed. */
  error?: ApiError;
  /** Asks at once. */
  refresh: () => void;
}

/**
 * Keeps what a page shows up to date for as long as somebody may be looking at it, and asks at once when they come back.
 * After a call that failed the next one follows; a refusal ends that, since the server would say the same again.
 */
export function useRepeatedCall<Args>(call: StoreCall<Args, unknown>, args: Args): RepeatedCall {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isInFront = useIsPageInFront();
  const [wish, setWish] = useState(0);
  const [latest, setLatest] = useState<{ question?: string; error?: ApiError }>({});
  const question = JSON.stringify([args, viewer, wish]);

  const ask = useEffectEvent(() => dispatch(call(args)));
  useEffect(() => {
    if (!isInFront) return;
    let isAsking = true;
    const tell = (error?: ApiError) => isAsking && setLatest({ question, error });
    const run = () => ask().then(() => tell(), fail);
    const timer = setInterval(run, INTERVAL);
    const fail = (error: ApiError) => {
      if (isDenied(error) || isGone(error)) clearInterval(timer);
      tell(error);
    };
    run();
    return () => {
      isAsking = false;
      clearInterval(timer);
    };
  }, [question, isInFront]);

  const isLoading = latest.question !== question;
  const error = isLoading ? undefined : latest.error;
  const refresh = () => setWish(wish + 1);
  useAskAgain(refresh, error);
  return { isLoading, error, refresh };
}
