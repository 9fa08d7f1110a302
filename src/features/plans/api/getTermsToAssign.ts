import type { Subscription } from '@/data/records/subscription';

/** The terms of a new subscription as the server takes them: it has other names for what each period grants. */
export const getTermsToAssign = ({ planCredits, planDayPasses, ...terms }: Subscription) => ({
  ...terms,
  planCreditsAmount: planCredits,
  planDayPassesAmount: planDayPasses,
});
