import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { hasSameValues } from '@/data/comparison/equivalence';
import { parseObject } from './records';
import { RequestError } from './requestError';

/**
 * Nobody decides about what they have not seen: somebody else may have changed it since. Requests that tell nothing of
 * it are about whatever is there.
 */
export function assertShownValuesCurrent(seen: unknown, current: object) {
  if (!hasSameValues(parseObject(seen), current))
    throw new RequestError(EXCEPTION_CHANGED_MEANWHILE, 'It has changed since.', 409);
}
