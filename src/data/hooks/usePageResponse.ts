import { type LatestResponse, useLatestResponse } from './useLatestResponse';
import { usePageRefetchKey } from './usePageRefetchKey';

/**
 * The same as `useLatestResponse` for what a page shows. It is asked for again once it may be old: after the phone has
 * slept, where something that somebody wanted has failed, and when a link leads to the open page.
 */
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
