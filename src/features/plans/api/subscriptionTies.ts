import { type Ties, together } from '@/data/api/storeChange';
import { coveredGoods } from '@/data/records/goods';
import type { Subscription } from '@/data/records/subscription';
import { checkSubscription } from './checkSubscription';

/** Whoever changes a subscription means the one that they saw, with the plan that it had, from its next renewal on. */
export const subscriptionTies: Ties<Subscription> = {
  check: (current) => checkSubscription({}, current),
  isFor: { anything: ['planIntervalDateStart', 'planRef', 'subscriptionRef'] },
  takesAlong: {
    ...together('planDateStart', 'planDateEnd'),
    // The terms of a plan come with it, as the form shows them.
    planRef: [
      'planTitle',
      'planPrice',
      'planCredits',
      'planDayPasses',
      ...coveredGoods.map(({ name }) => `planDiscount${name}` as const),
      'kisiGroupRef',
      'saltoksAccessGroupRef',
    ],
  },
};
