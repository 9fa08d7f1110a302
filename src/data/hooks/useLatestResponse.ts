import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ApiError, isRetryable } from '@/data/api/apiError';
import { useRetryOnError } from './useRetryOnError';

export interface LatestResponse<Result> {
  /** The latest response. Stale while a newer request is in flight, and after errors that a retry may fix. */
  response?: Result;
  error?: ApiError;
  /** Whether a request is in flight. False for automatic retries. */
  isLoading: boolean;
  /** Refetches. Returns the response, or undefined if the request fails. */
  reload: () => Promise<Result | undefined>;
}

interface State<Result> extends Pick<LatestResponse<Result>, 'response' | 'error' | 'isLoading'> {
  key?: string;
}

/**
 * Fetches whenever `input` changes. The latest request wins, even if its response arrives first: for searches and
 * other requests in quick succession. Sends nothing while `input` is undefined. Retries after errors.
 */
export function useLatestResponse<Input, Result>(
  fetchData: (input: Input) => Promise<Result>,
  input: Input | undefined,
): LatestResponse<Result> {
  const [state, setState] = useState<State<Result>>({ isLoading: false });
  const latest = useRef(0);
  const key = input === undefined ? undefined : JSON.stringify(input);

  /** `isAwaited` is false for automatic retries: they keep the error until there is a response. */
  const run = async (isAwaited: boolean) => {
    latest.current += 1;
    const number = latest.current;
    const update = (change: State<Result>) => {
      if (number === latest.current) setState((current) => ({ response: current.response, key, ...change }));
    };
    if (input === undefined) {
      if (state.key) update({ response: undefined, isLoading: false });
      return undefined;
    }
    if (isAwaited) update({ isLoading: true });
    try {
      const response = await fetchData(input);
      update({ response, isLoading: false });
      return response;
    } catch (thrown) {
      const error = thrown as ApiError;
      update({ error, isLoading: false, ...(!isRetryable(error) && { response: undefined }) });
      return undefined;
    }
  };

  const refetch = useEffectEvent(run);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` contains the input.
  useEffect(() => {
    refetch(true);
    return () => {
      latest.current += 1;
    };
  }, [key]);

  useRetryOnError(() => run(false), state.error);

  // The effect sends a new request only after this render. Until then, the old response must not look like the new one.
  return { ...state, isLoading: state.isLoading || state.key !== key, reload: () => run(true) };
}
