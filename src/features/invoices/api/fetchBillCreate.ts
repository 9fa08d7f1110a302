import { findSentIn, type SentOnce } from '@/data/api/findSent';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Bill } from '@/data/records/bill';
import type { Intention } from '@/data/records/intention';
import type { BillsOwner } from '@/data/selectors/bills';
import { FETCH_BILL_CREATE_SUCCESS } from '@/data/store/actions/bills';
import { fetchBillsGet } from './fetchBillsGet';

/** Creates an empty invoice for a company or a member. */
export const fetchBillCreate = storeCall({
  request: ({ companyId, membershipId, intention }: BillsOwner & { intention: Intention }) => {
    const bill = companyId ? { companyRef: companyId } : { membershipRef: String(membershipId) };
    return postOnce('/bills/v1.0', { bill }, intention);
  },
  success: FETCH_BILL_CREATE_SUCCESS,
});

export const getBillCreation = ({ companyId, membershipId }: BillsOwner): SentOnce<BillsOwner, Bill> => ({
  subject: `bill ${companyId ?? membershipId}`,
  find: findSentIn(
    (owner) => async (dispatch) => (await dispatch(fetchBillsGet(owner))).payload.bills,
    ({ amount, finalizeDate, isActive }) => !amount && !finalizeDate && !isActive,
  ),
  describe: ({ title }) => title,
});
