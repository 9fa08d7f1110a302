import { useSyncExternalStore } from 'react';
import { useViewer } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { getErrorWithFields } from './apiError';
import { plainCall } from './plainCall';

/** Cached responses by user, path and edition, so that users don't see each other's data. */
const answers = new Map<string, object>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Fetches data and caches it until the app is closed, for statistics that needn't be up to date. A new `edition`, such
 * as the current date, refetches. For data that users can edit, use `useLoad` or `useLatestAnswer`.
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

/** Treats an empty response as an error. Otherwise it would be cached, and the user couldn't retry. */
async function fetchFilled(path: string): Promise<object> {
  const answer = await plainCall<object>({ path });
  if (Object.keys(answer).length === 0) throw getErrorWithFields({});
  return answer;
}
