import { type LatestResponse, useLatestResponse } from './useLatestResponse';
import { usePageRefetchKey } from './usePageRefetchKey';

/** Like `useLatestResponse`, but also refetches when the data of the page may be stale: see `usePageRefetchKey`. */
export function usePageResponse<Question, Result>(
  ask: (question: Question) => Promise<Result>,
  question: Question | undefined,
): LatestResponse<Result> {
  const renewals = usePageRefetchKey();
  return useLatestResponse(
    ({ asked }: { asked: Question }) => ask(asked),
    question === undefined ? undefined : { asked: question, renewals },
  );
}
