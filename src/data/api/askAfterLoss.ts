import { MINUTE } from '@/data/helpers/durations';
import { isAnswerLost } from './apiError';

const FIRST_PAUSE = 5000;

/**
 * Asks how things stand after an answer got lost, so that what shows is what holds. Tells whether the server has said;
 * it is asked again until it does.
 */
export async function askAfterLoss(ask: () => Promise<unknown>, pause = FIRST_PAUSE): Promise<boolean> {
  const isAnswered = await ask().then(
    () => true,
    (error) => !isAnswerLost(error),
  );
  if (!isAnswered && pause < 10 * MINUTE) setTimeout(() => askAfterLoss(ask, 2 * pause), pause);
  return isAnswered;
}
