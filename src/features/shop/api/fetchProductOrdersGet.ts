import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { Order } from '@/data/records/order';

/** Orders in a network or at a location, and optionally only those of one user. */
export interface OrderFilters {
  networkRef?: string;
  organizationRef?: string;
  userRef?: string;
}

/** Fetches orders, including cancelled ones. */
export const fetchProductOrdersGet = createPageFetcher<Order, OrderFilters>({
  request: (filters) => get('/service_applications/v1.0', { ...filters, includeDeleted: true }),
  records: 'serviceApplications',
});
