import useSWR, { type SWRConfiguration } from 'swr';
import type { ApiError } from './apiError';
import { plainCall } from './plainCall';

export const fetcher = <Answer>(path: string) => plainCall<Answer>({ path });

/** A cached read for screens that keep nothing in the store; `mutate` reads anew. Without a path nothing is asked. */
export function useFetch<Answer>(path: string | undefined, options?: SWRConfiguration) {
  return useSWR<Answer, ApiError>(path, fetcher<Answer>, options);
}
