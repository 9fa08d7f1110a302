import type { Subscription } from '@/data/records/subscription';

/** Returns a member or company without its subscription. A subscription always has a `planPeriod`. */
export function omitSubscription<Subscriber extends Subscription>(subscriber: Subscriber): Subscriber {
  const {
    planIntervalCredits,
    planIntervalDateStart,
    planIntervalDateEnd,
    planIntervalTerms,
    planIntervalPeriod,
    planProratedPeriods,
    planNextIntervalDateStart,
    ...kept
  } = subscriber;
  return { ...kept, planCredits: null, planPeriod: null, planDateStart: null, planDateEnd: null } as Subscriber;
}
