import type { QueryValue } from '@/data/api/path';

/** Query parameters that both lists of bookings have in common. */
export interface BookingsFilters {
  /** Only bookings that overlap this period. In milliseconds. */
  startDate?: number;
  endDate?: number;
  limit?: number;
  offset?: number;
  orderField?: 'startDate';
  orderDirection?: 'asc' | 'desc';
  /** Query of the next page, as returned by the server. Replaces all other parameters. */
  searchQueryNext?: string | null;
}

export function getBookingsQuery(
  { endDate, startDate, limit, offset = 0, searchQueryNext, ...order }: BookingsFilters,
  { userRef, organizationRef }: { organizationRef?: string; userRef?: string } = {},
): Record<string, QueryValue> | string {
  if (searchQueryNext) return searchQueryNext;
  const { orderField = 'startDate', orderDirection = 'asc' } = order;
  return { endDate, startDate, userRef, limit, offset, order: `${orderField}:${orderDirection}`, organizationRef };
}
