import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { Order } from '@/data/records/order';

/** Whose orders, and where they were placed. */
export interface OrderFilters {
  networkRef?: string;
  organizationRef?: string;
  userRef?: string;
}

/** Orders, cancelled ones too. */
export const fetchProductOrdersGet = createPageFetcher<Order, OrderFilters>({
  request: (filters) => get('/service_applications/v1.0', { ...filters, includeDeleted: true }),
  records: 'serviceApplications',
});
