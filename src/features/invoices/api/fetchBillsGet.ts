import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_BILLS_GET_SUCCESS } from '@/data/store/actions/bills';

interface Payer {
  companyId?: string;
  membershipId?: Membership['id'];
}

/** All invoices of a company, or of a member. */
export const fetchBillsGet = storeCall({
  request: ({ companyId, membershipId }: Payer) =>
    get('/bills/v1.1', { companyRef: companyId, membershipRef: membershipId }),
  success: FETCH_BILLS_GET_SUCCESS,
  meta: ({ companyId, membershipId }) => ({ companyId, membershipId }),
});
