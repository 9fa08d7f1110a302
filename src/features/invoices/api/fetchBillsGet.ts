import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_BILLS_GET_SUCCESS } from '@/data/store/actions/bills';

interface BillsFilters {
  companyId?: string;
  membershipId?: Membership['id'];
}

/** Fetches all invoices of a company or member. */
export const fetchBillsGet = createApiThunk({
  request: ({ companyId, membershipId }: BillsFilters) =>
    get('/bills/v1.1', { companyRef: companyId, membershipRef: membershipId }),
  success: FETCH_BILLS_GET_SUCCESS,
  meta: ({ companyId, membershipId }) => ({ companyId, membershipId }),
});
