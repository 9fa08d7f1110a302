import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { SubscriptionCycle } from '@/data/records/subscription';

interface SubscriptionCyclesFilters {
  /** Only for a new subscription, like `planPeriod`. */
  organizationRef?: string;
  planPeriod?: string | null;
  /** In ISO 8601 format. */
  startDate: string;
  /** Only for an existing subscription. */
  subscriptionRef?: string | null;
}

/** Returns the end dates of the current billing period and the next ones. */
export const fetchSubscriptionCyclesGet = ({
  organizationRef,
  planPeriod,
  startDate,
  subscriptionRef,
}: SubscriptionCyclesFilters) =>
  fetchJson<{ cycles: SubscriptionCycle[] }>(
    get('/subscriptions/v1.0/cycles', { organizationRef, planPeriod, startDate, subscriptionRef }),
  );
