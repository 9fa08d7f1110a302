import useSWR, { type SWRConfiguration } from 'swr';
import type { ApiError } from './apiError';
import { fetchApi } from './fetchApi';
import { getRefusal } from './plainCall';

export async function fetcher(path: string) {
  const response = await fetchApi(path);
  if (!response.ok) throw await getRefusal(response);
  return response.json();
}

/** A cached read for screens that keep nothing in the store; `mutate` reads anew. Without a path nothing is asked. */
export function useFetch<Answer>(path: string | undefined, options?: SWRConfiguration) {
  return useSWR<Answer, ApiError>(path, fetcher, options);
}
