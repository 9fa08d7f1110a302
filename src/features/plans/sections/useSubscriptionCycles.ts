import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { fetchSubscriptionCyclesGet } from '../api/fetchSubscriptionCyclesGet';
import type { SubscriptionValues } from '../rules/subscriptionForm';

/** The ends that suit a subscription as it stands in its form. Nothing while they aren't known. */
export function useSubscriptionCycles(
  { planPeriod, start }: SubscriptionValues,
  subscription: Subscription,
): SubscriptionCycle[] | undefined {
  const organizationRef = usePlace().organization.id;
  const startDate = new Date(start).toISOString();
  const { answer, error, isLoading } = useLatestAnswer(
    fetchSubscriptionCyclesGet,
    subscription.planPeriod
      ? { startDate, subscriptionRef: subscription.subscriptionRef }
      : { organizationRef, planPeriod, startDate },
  );
  return isLoading || error ? undefined : answer?.cycles;
}
