import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Bill } from '@/data/records/bill';
import type { AppDispatch } from '@/data/store/createStore';

/**
 * Wraps a request that changes the total of an invoice, or pays it. Refetches the payer afterwards, to update their
 * balance.
 */
export const withBalanceRefetch =
  <Args, Result>(
    call: ThunkCreator<Args, Result>,
    getBillId: (args: Args) => Bill['id'] | undefined,
  ): ThunkCreator<Args, Result> =>
  (args) =>
  async (dispatch, getState) => {
    const billId = getBillId(args);
    const findBill = () => getState().billsReducers.bills.find(({ id }) => id === billId);
    // The invoice may be missing in the store before or after the request, so look for it at both times.
    const known = findBill();
    const result = await dispatch(call(args));
    const bill = known ?? findBill();
    // Refetch the balance in the background and ignore errors, because the request itself has succeeded.
    if (bill) fetchPayer(dispatch, bill).catch(() => undefined);
    return result;
  };

async function fetchPayer(dispatch: AppDispatch, { companyRef, membershipRef }: Bill) {
  if (companyRef) await dispatch(fetchCompanyGet({ companyId: companyRef }));
  else if (membershipRef) await dispatch(fetchMembershipGet({ membershipId: membershipRef }));
}
