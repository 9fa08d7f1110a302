import { getErrorWithFields } from '@/data/api/apiError';
import { throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { EXCEPTION_SUBSCRIPTION_NOT_FOUND } from '@/data/api/exceptions';
import type { Subscription } from '@/data/records/subscription';

/** Throws if the subscription was cancelled, or differs from the one shown to the user. */
export function throwIfSubscriptionChanged(seen: Subscription, current: Subscription) {
  if (!current.planPeriod) throw getErrorWithFields({ type: EXCEPTION_SUBSCRIPTION_NOT_FOUND, status: 404 });
  throwIfChanged(seen, current);
}
