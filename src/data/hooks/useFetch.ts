import { useSyncExternalStore } from 'react';
import { getErrorWithFields } from '@/data/api/apiError';
import { fetchJson } from '@/data/api/fetchJson';
import { useViewer } from './organizationContext';
import { useLatestResponse } from './useLatestResponse';

/**
 * Cached responses by user, path and `edition`. The user is part of the key, so that users don't see each other's data.
 */
const cachedResponses = new Map<string, object>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Fetches data and caches it until the app is closed, for statistics that needn't be up to date. A new `edition`, such
 * as the current date, refetches. For data that users can edit, use `useLoad` or `useLatestResponse`.
 */
export function useFetch<Result extends object>(path: string, edition?: string) {
  const { userRef } = useViewer();
  const key = JSON.stringify([userRef, path, edition]);
  const response = useSyncExternalStore(subscribe, () => cachedResponses.get(key)) as Result | undefined;
  const { error, isLoading, reload } = useLatestResponse(
    async (asked: { key: string; path: string }) => {
      cachedResponses.set(asked.key, await fetchNonEmpty(asked.path));
      for (const listener of [...listeners]) listener();
    },
    response ? undefined : { key, path },
  );
  return { response, error, isLoading: !response && isLoading, reload };
}

/** Treats an empty response as an error. Otherwise it would be cached, and the user couldn't retry. */
async function fetchNonEmpty(path: string): Promise<object> {
  const response = await fetchJson<object>({ path });
  if (Object.keys(response).length === 0) throw getErrorWithFields({});
  return response;
}
