import { createApiThunk } from '@/data/api/createApiThunk';
import { createListSearch, type OneTimeRequest } from '@/data/api/findCreatedRecord';
import { postIdempotent } from '@/data/api/requests';
import type { Bill } from '@/data/records/bill';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { BillPayerIds } from '@/data/selectors/bills';
import { FETCH_BILL_CREATE_SUCCESS } from '@/data/store/actions/bills';
import { fetchBillsGet } from './fetchBillsGet';

/** Creates an empty invoice for a company or member. */
export const fetchBillCreate = createApiThunk({
  request: ({
    companyId,
    membershipId,
    unconfirmedRequest,
  }: BillPayerIds & { unconfirmedRequest: UnconfirmedRequest }) => {
    const bill = companyId ? { companyRef: companyId } : { membershipRef: String(membershipId) };
    return postIdempotent('/bills/v1.0', { bill }, unconfirmedRequest);
  },
  success: FETCH_BILL_CREATE_SUCCESS,
});

export const createBillRequestDefinition = ({
  companyId,
  membershipId,
}: BillPayerIds): OneTimeRequest<BillPayerIds, Bill> => ({
  subject: `bill ${companyId ?? membershipId}`,
  find: createListSearch(
    (owner) => async (dispatch) => (await dispatch(fetchBillsGet(owner))).payload.bills,
    ({ amount, finalizeDate, isActive }) => !amount && !finalizeDate && !isActive,
  ),
  describe: ({ title }) => title,
});
