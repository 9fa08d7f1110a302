import useSWR from 'swr';
import type { ApiError } from './apiError';
import { plainCall } from './plainCall';

/**
 * An answer that is kept for as long as the app runs, for figures that need not be of this minute; `mutate` reads anew, and
 * so does another `edition`. Whatever people change comes by `useLoad` or `useLatestAnswer`.
 */
export const useFetch = <Answer>(path: string, edition?: string) =>
  useSWR<Answer, ApiError, [string, string?]>([path, edition], ([asked]) => plainCall<Answer>({ path: asked }));
