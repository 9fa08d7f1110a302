import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { SubscriptionCycle } from '@/data/records/subscription';

interface SubscriptionCyclesFilters {
  /** Both are for a new subscription. */
  organizationRef?: string;
  planPeriod?: string | null;
  /** ISO 8601 text. */
  startDate: string;
  /** For one that runs already. */
  subscriptionRef?: string | null;
}

/** When the first billing periods of a subscription end. */
export const fetchSubscriptionCyclesGet = ({
  organizationRef,
  planPeriod,
  startDate,
  subscriptionRef,
}: SubscriptionCyclesFilters) =>
  fetchJson<{ cycles: SubscriptionCycle[] }>(
    get('/subscriptions/v1.0/cycles', { organizationRef, planPeriod, startDate, subscriptionRef }),
  );
