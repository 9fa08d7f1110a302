import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { useRetryOnError } from './useRetryOnError';

export interface LatestResponse<Answer> {
  /** What came last; while a newer question is open, still the answer to the one before. */
  response?: Answer;
  error?: ApiError;
  /** A question is open. */
  isLoading: boolean;
  /** Asks the same again. Gives the answer, too; nothing when that failed. */
  reload: () => Promise<Answer | undefined>;
}

interface State<Answer> extends Pick<LatestResponse<Answer>, 'response' | 'error' | 'isLoading'> {
  key?: string;
}

/**
 * Asks whenever the question changes, and hears only the answer to the latest one:
 * for quotes, searches and everything else that can be overtaken. Without a question nothing is asked. What has failed is
 * asked again by itself.
 */
export function useLatestResponse<Question, Answer>(
  ask: (question: Question) => Promise<Answer>,
  question: Question | undefined,
): LatestResponse<Answer> {
  const [state, setState] = useState<State<Answer>>({ isLoading: false });
  const latest = useRef(0);
  const key = question === undefined ? undefined : JSON.stringify(question);

  /** Nobody waits for what is asked again by itself: until its answer comes, the error stays. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the question.
  useEffect(() => {
    askAnew(true);
    return () => {
      latest.current += 1;
    };
  }, [key]);

  useRetryOnError(() => run(false), state.error);

  // Between a new question and its effect the screen must not take the old answer for the new one.
  return { ...state, isLoading: state.isLoading || state.key !== key, reload: () => run(true) };
}
