import { MINUTE } from '@/data/dates/durations';
import { isOutcomeUnknown } from './apiError';

const FIRST_PAUSE = 5000;

/**
 * Refetches after a lost response, so that the store matches the server. Returns whether the server responded. If not,
 * keeps retrying in the background for at least ten minutes.
 */
export async function refetchAfterLostResponse(refetch: () => Promise<unknown>, pause = FIRST_PAUSE): Promise<boolean> {
  const hasResponse = await refetch().then(
    () => true,
    (error) => !isOutcomeUnknown(error),
  );
  if (!hasResponse && pause < 10 * MINUTE) setTimeout(() => refetchAfterLostResponse(refetch, 2 * pause), pause);
  return hasResponse;
}
