import { type LatestAnswer, useLatestAnswer } from './useLatestAnswer';
import { usePageRenewals } from './usePageRenewals';

/**
 * The same as `useLatestAnswer` for what a page shows. It is asked for again once it may be old: after the phone has
 * slept, where something that somebody wanted has failed, and when a link leads to the open page.
 */
export function usePageAnswer<Question, Answer>(
  ask: (question: Question) => Promise<Answer>,
  question: Question | undefined,
): LatestAnswer<Answer> {
  const renewals = usePageRenewals();
  return useLatestAnswer(
    ({ asked }: { asked: Question }) => ask(asked),
    question === undefined ? undefined : { asked: question, renewals },
  );
}
