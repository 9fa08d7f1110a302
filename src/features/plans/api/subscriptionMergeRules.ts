import { createMutualDependencies, type MergeRules } from '@/data/api/createEditThunk';
import { planGoods } from '@/data/records/goods';
import type { Subscription } from '@/data/records/subscription';
import { throwIfSubscriptionChanged } from './throwIfSubscriptionChanged';

/** Rejects changes if the plan or the billing period of the subscription is no longer the one shown to the user. */
export const subscriptionMergeRules: MergeRules<Subscription> = {
  check: (current) => throwIfSubscriptionChanged({}, current),
  dependsOn: { anything: ['planIntervalDateStart', 'planRef', 'subscriptionRef'] },
  savedTogether: {
    ...createMutualDependencies('planDateStart', 'planDateEnd'),
    // When the user selects a plan, the form fills in these terms, so they are saved along with the plan.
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
