import { getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_SUBSCRIPTION_NOT_FOUND } from '@/data/api/exceptions';
import { checkSeen } from '@/data/api/storeDecision';
import type { Subscription } from '@/data/records/subscription';

/** Whoever changes or cancels a subscription means the one that they saw. */
export function checkSubscription(seen: Subscription, current: Subscription) {
  if (!current.planPeriod) throw getErrorWithFields({ type: EXCEPTION_SUBSCRIPTION_NOT_FOUND, status: 404 });
  checkSeen(seen, current);
}
