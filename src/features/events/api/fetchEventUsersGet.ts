import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { EventUser } from '@/data/records/eventUser';

export interface EventUserFilters {
  /** Limits for the end date of the event, by operator. Example: `{ gte: '2026-03-01' }`. */
  endDate?: Record<string, string>;
  networkRef?: string;
  order?: string;
  organizationRef?: string;
  userRef?: string;
}

/** Fetches tickets, including cancelled ones. By default, tickets of the latest events come first. */
export const fetchEventUsersGet = createPageFetcher<EventUser, EventUserFilters>({
  request: ({ endDate = {}, order = 'eventStartDate:desc', ...filters }) => {
    const limits = Object.entries(endDate).map(([operator, date]) => [`endDate[${operator}]`, date]);
    return get('/event_users/v1.0', { ...Object.fromEntries(limits), order, ...filters, includeDeleted: true });
  },
  records: 'eventUsers',
});
