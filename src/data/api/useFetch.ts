import { useSyncExternalStore } from 'react';
import { useViewer } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { getErrorWithFields } from './apiError';
import { plainCall } from './plainCall';

/** By what was asked, and by whom: what one user has read is not there for the next. */
const answers = new Map<string, object>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * An answer that is kept for as long as the app runs, for figures that need not be of this minute; another `edition` is
 * read anew. Whatever people change comes by `useLoad` or `useLatestAnswer`.
 */
export function useFetch<Answer extends object>(path: string, edition?: string) {
  const { userRef } = useViewer();
  const key = JSON.stringify([userRef, path, edition]);
  const answer = useSyncExternalStore(subscribe, () => answers.get(key)) as Answer | undefined;
  const { error, isLoading, reload } = useLatestAnswer(
    async (asked: { key: string; path: string }) => {
      answers.set(asked.key, await fetchFilled(asked.path));
      for (const listener of [...listeners]) listener();
    },
    answer ? undefined : { key, path },
  );
  return { answer, error, isLoading: !answer && isLoading, reload };
}

/** An answer with nothing in it is none: it would be kept, and nobody could ask again. */
async function fetchFilled(path: string): Promise<object> {
  const answer = await plainCall<object>({ path });
  if (Object.keys(answer).length === 0) throw getErrorWithFields({});
  return answer;
}
