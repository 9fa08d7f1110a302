import { isAsSeen } from '@/data/helpers/sameness';
import { getErrorWithFields } from './apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from './exceptions';
import type { StoreCall } from './storeCall';

/** Raised where somebody would decide about something else than they saw. */
export function checkSeen(seen: object, current: object) {
  if (!isAsSeen(seen, current)) throw getErrorWithFields({ type: EXCEPTION_CHANGED_MEANWHILE, status: 409 });
}

/**
 * A call that somebody decides on by what a screen shows. That is fetched right before: where it has changed, the screen
 * shows it now, and they decide again. `call` tells the server, too, what was seen: somebody else may be faster still.
 */
export const storeDecision =
  <Args, Answer, Result>(
    fetch: StoreCall<NoInfer<Args>, Answer>,
    check: (args: Args, answer: Answer) => void,
    call: StoreCall<Args, Result>,
  ): StoreCall<Args, Result> =>
  (args) =>
  async (dispatch) => {
    check(args, await dispatch(fetch(args)));
    return dispatch(call(args));
  };
