import useSWR from 'swr';
import { type ApiError, getErrorWithFields } from './apiError';
import { plainCall } from './plainCall';

/**
 * An answer that is kept for as long as the app runs, for figures that need not be of this minute; `reload` reads anew, and
 * so does another `edition`. Whatever people change comes by `useLoad` or `useLatestAnswer`.
 */
export function useFetch<Answer extends object>(path: string, edition?: string) {
  const { data, error, isLoading, isValidating, mutate } = useSWR<Answer, ApiError, [string, string?]>(
    [path, edition],
    ([asked]) => fetchFilled(asked),
  );
  return { answer: data, error, isLoading: isLoading || (isValidating && !data), reload: () => mutate() };
}

/** An answer with nothing in it is none: it would be kept, and nobody could ask again. */
async function fetchFilled<Answer extends object>(path: string): Promise<Answer> {
  const answer = await plainCall<Answer>({ path });
  if (Object.keys(answer).length === 0) throw getErrorWithFields({});
  return answer;
}
