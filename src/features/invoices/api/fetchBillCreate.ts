import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { FETCH_BILL_CREATE_SUCCESS } from '@/data/store/actions/bills';

/** Starts an empty invoice for a company or a member. */
export const fetchBillCreate = storeCall({
  request: ({ bill }: { bill: { companyRef: Company['id'] } | { membershipRef: Membership['id'] } }) =>
    postOnce('/bills/v1.0', { bill }),
  success: FETCH_BILL_CREATE_SUCCESS,
});
