import { hasSameValues } from '@/data/comparison/equivalence';
import { getErrorWithFields } from './apiError';
import type { ThunkCreator } from './createApiThunk';
import { EXCEPTION_CHANGED_MEANWHILE } from './exceptions';

/** Throws if the record has changed since the user saw it. */
export function throwIfChanged(seen: object, current: object) {
  if (!hasSameValues(seen, current)) throw getErrorWithFields({ type: EXCEPTION_CHANGED_MEANWHILE, status: 409 });
}

/**
 * Creates a call for an action that depends on what the user sees, such as deleting an invoice item. Refetches first:
 * if `check` throws, the screen already shows the change, and the user can decide again. `call` should also send what
 * the user saw, because it can still change in between.
 */
export const createThunkWithConflictCheck =
  <Args, Fetched, Result>(
    fetch: ThunkCreator<NoInfer<Args>, Fetched>,
    check: (args: Args, response: Fetched) => void,
    call: ThunkCreator<Args, Result>,
  ): ThunkCreator<Args, Result> =>
  (args) =>
  async (dispatch) => {
    check(args, await dispatch(fetch(args)));
    return dispatch(call(args));
  };
