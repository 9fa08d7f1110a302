import { MINUTE } from '@/data/helpers/durations';
import { isAnswerLost } from './apiError';

const FIRST_PAUSE = 5000;

/**
 * Refetches after a lost response, so that the store matches the server. Returns whether the server responded. If not,
 * keeps retrying in the background for at least ten minutes.
 */
export async function askAfterLoss(ask: () => Promise<unknown>, pause = FIRST_PAUSE): Promise<boolean> {
  const isAnswered = await ask().then(
    () => true,
    (error) => !isAnswerLost(error),
  );
  if (!isAnswered && pause < 10 * MINUTE) setTimeout(() => askAfterLoss(ask, 2 * pause), pause);
  return isAnswered;
}
