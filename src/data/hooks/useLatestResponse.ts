import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { useRetryOnError } from './useRetryOnError';

export interface LatestResponse<Answer> {
  /** The latest response. Stale while a newer request is in flight. */
  response?: Answer;
  error?: ApiError;
  /** Whether a request is in flight. False for automatic retries. */
  isLoading: boolean;
  /** Refetches. Returns the response, or undefined if the request fails. */
  reload: () => Promise<Answer | undefined>;
}

interface State<Answer> extends Pick<LatestResponse<Answer>, 'response' | 'error' | 'isLoading'> {
  key?: string;
}

/**
 * Fetches whenever `question` changes. The latest request wins, even if its response arrives first: for quotes,
 * searches and other requests in quick succession. Sends nothing while `question` is undefined. Retries after errors.
 */
export function useLatestResponse<Question, Answer>(
  ask: (question: Question) => Promise<Answer>,
  question: Question | undefined,
): LatestResponse<Answer> {
  const [state, setState] = useState<State<Answer>>({ isLoading: false });
  const latest = useRef(0);
  const key = question === undefined ? undefined : JSON.stringify(question);

  /** `isAwaited` is false for automatic retries: they keep the error until there is a response. */
  const run = async (isAwaited: boolean) => {
    latest.current += 1;
    const number = latest.current;
    const tell = (change: State<Answer>) => {
      if (number === latest.current) setState((current) => ({ response: current.response, key, ...change }));
    };
    if (question === undefined) {
      if (state.key) tell({ response: undefined, isLoading: false });
      return undefined;
    }
    if (isAwaited) tell({ isLoading: true });
    try {
      const response = await ask(question);
      tell({ response, isLoading: false });
      return response;
    } catch (error) {
      tell({ error: error as ApiError, isLoading: false });
      return undefined;
    }
  };

  const askAnew = useEffectEvent(run);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` contains the question.
  useEffect(() => {
    askAnew(true);
    return () => {
      latest.current += 1;
    };
  }, [key]);

  useRetryOnError(() => run(false), state.error);

  // The effect sends a new request only after this render. Until then, the old response must not look like the new one.
  return { ...state, isLoading: state.isLoading || state.key !== key, reload: () => run(true) };
}
