import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { fetchSubscriptionCyclesGet } from '../api/fetchSubscriptionCyclesGet';
import type { SubscriptionValues } from '../rules/subscriptionForm';

/** Returns the ends of the next billing periods, based on the values in the form. Undefined until they are loaded. */
export function useSubscriptionCycles(
  { planPeriod, start }: SubscriptionValues,
  subscription: Subscription,
): SubscriptionCycle[] | undefined {
  const organizationRef = useOrganizationContext().organization.id;
  const startDate = new Date(start).toISOString();
  const { response, error, isLoading } = useLatestResponse(
    fetchSubscriptionCyclesGet,
    subscription.planPeriod
      ? { startDate, subscriptionRef: subscription.subscriptionRef }
      : { organizationRef, planPeriod, startDate },
  );
  return isLoading || error ? undefined : response?.cycles;
}
