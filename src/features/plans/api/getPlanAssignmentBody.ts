import type { Subscription } from '@/data/records/subscription';

/**
 * Returns the terms of a new subscription for the request body. This endpoint has its own names for credits and day
 * passes.
 */
export const getPlanAssignmentBody = ({ planCredits, planDayPasses, ...terms }: Subscription) => ({
  ...terms,
  planCreditsAmount: planCredits,
  planDayPassesAmount: planDayPasses,
});
