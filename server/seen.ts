import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { isAsSeen } from '@/data/helpers/sameness';
import { readObject } from './records';
import { Refusal } from './refusal';

/**
 * Nobody decides about what they have not seen: somebody else may have changed it since. Requests that tell nothing of
 * it are about whatever is there.
 */
export function checkSeen(seen: unknown, current: object) {
  if (!isAsSeen(readObject(seen), current))
    throw new Refusal(EXCEPTION_CHANGED_MEANWHILE, 'It has changed since.', 409);
}
