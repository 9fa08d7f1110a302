import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { hasSameValues } from '@/data/comparison/equivalence';
import { parseObject } from './records';
import { RequestError } from './requestError';

/**
 * Rejects a request if the values that were shown to the user have changed since. Requests without such values are
 * accepted.
 */
export function assertShownValuesUnchanged(seen: unknown, current: object) {
  if (!hasSameValues(parseObject(seen), current))
    throw new RequestError(EXCEPTION_CHANGED_MEANWHILE, 'It has changed since.', 409);
}
