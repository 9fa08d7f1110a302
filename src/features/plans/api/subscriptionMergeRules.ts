import { createMutualDependencies, type MergeRules } from '@/data/api/createEditThunk';
import { planGoods } from '@/data/records/goods';
import type { Subscription } from '@/data/records/subscription';
import { throwIfSubscriptionChanged } from './throwIfSubscriptionChanged';

/** Whoever changes a subscription means the one that they saw, with the plan that it had, from its next renewal on. */
export const subscriptionMergeRules: MergeRules<Subscription> = {
  check: (current) => throwIfSubscriptionChanged({}, current),
  dependsOn: { anything: ['planIntervalDateStart', 'planRef', 'subscriptionRef'] },
  savedTogether: {
    ...createMutualDependencies('planDateStart', 'planDateEnd'),
    // The terms of a plan come with it, as the form shows them.
    planRef: [
      'planTitle',
      'planPrice',
      'planCredits',
      'planDayPasses',
      ...planGoods.map(({ name }) => `planDiscount${name}` as const),
      'kisiGroupRef',
      'saltoksAccessGroupRef',
    ],
  },
};
