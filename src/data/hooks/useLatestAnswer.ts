import { useEffect, useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';

export interface LatestAnswer<Answer> {
  /** What came last; while a newer question is open, still the answer to the one before. */
  answer?: Answer;
  error?: ApiError;
  /** A question is open. */
  isLoading: boolean;
  /** Asks the same again. */
  reload: () => Promise<void>;
}

interface State<Answer> extends Pick<LatestAnswer<Answer>, 'answer' | 'error' | 'isLoading'> {
  key?: string;
}

/**
 * Asks whenever the question changes, and hears only the answer to the latest one:
 * for quotes, searches and everything else that can be overtaken. Without a question nothing is asked.
 */
export function useLatestAnswer<Question, Answer>(
  ask: (question: Question) => Promise<Answer>,
  question: Question | undefined,
): LatestAnswer<Answer> {
  const [state, setState] = useState<State<Answer>>({ isLoading: false });
  const latest = useRef(0);
  const key = question === undefined ? undefined : JSON.stringify(question);

  const run = async () => {
    latest.current += 1;
    const number = latest.current;
    const tell = (change: State<Answer>) => {
      if (number === latest.current) setState((current) => ({ answer: current.answer, key, ...change }));
    };
    if (question === undefined) return tell({ answer: undefined, isLoading: false });
    tell({ isLoading: true });
    try {
      tell({ answer: await ask(question), isLoading: false });
    } catch (error) {
      tell({ error: error as ApiError, isLoading: false });
    }
  };

  useEffect(() => {
    run();
    return () => {
      latest.current += 1;
    };
  }, [key]);

  // Between a new question and its effect the screen must not take the old answer for the new one.
  return { ...state, isLoading: state.isLoading || state.key !== key, reload: run };
}
