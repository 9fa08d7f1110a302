import type { QueryValue } from '@/data/api/path';

/** What both lists of bookings can be asked for, beside whose they are. */
export interface BookingsFilters {
  /** The list holds what takes place between these two, in milliseconds since the epoch. */
  startDate?: number;
  endDate?: number;
  limit?: number;
  offset?: number;
  orderField?: 'startDate';
  orderDirection?: 'asc' | 'desc';
  /** The server's own text for the next page; it stands for all the rest. */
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
