import { type LatestResponse, useLatestResponse } from './useLatestResponse';
import { usePageRefetchKey } from './usePageRefetchKey';

/** Like `useLatestResponse`, but also refetches when the data of the page may be stale: see `usePageRefetchKey`. */
export function usePageResponse<Question, Answer>(
  ask: (question: Question) => Promise<Answer>,
  question: Question | undefined,
): LatestResponse<Answer> {
  const renewals = usePageRefetchKey();
  return useLatestResponse(
    ({ asked }: { asked: Question }) => ask(asked),
    question === undefined ? undefined : { asked: question, renewals },
  );
}
