import type { Subscription } from '@/data/records/subscription';

/** The record as it is once its subscription was cancelled: without a period there is none. */
export function removeSubscription<Subscriber extends Subscription>(subscriber: Subscriber): Subscriber {
  const {
    planIntervalCredits,
    planIntervalDateStart,
    planIntervalDateEnd,
    planIntervalTerms,
    planIntervalPeriod,
    planProratedTerms,
    planNextIntervalDateStart,
    ...kept
  } = subscriber;
  return { ...kept, planCredits: null, planPeriod: null, planDateStart: null, planDateEnd: null } as Subscriber;
}
