import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Bill } from '@/data/records/bill';
import type { AppDispatch } from '@/data/store/createStore';

/** For a call that changes what an invoice comes to, or who still has to pay it: the payer's balance follows. */
export const withBalanceRefetch =
  <Args, Result>(
    call: ThunkCreator<Args, Result>,
    getBillId: (args: Args) => Bill['id'] | undefined,
  ): ThunkCreator<Args, Result> =>
  (args) =>
  async (dispatch, getState) => {
    const billId = getBillId(args);
    const findBill = () => getState().billsReducers.bills.find(({ id }) => id === billId);
    // Afterwards it may be gone, and before that it may not have been there yet.
    const known = findBill();
    const result = await dispatch(call(args));
    const bill = known ?? findBill();
    // The balance is beside the point of the call: nobody waits for it, or hears that it failed.
    if (bill) fetchPayer(dispatch, bill).catch(() => undefined);
    return result;
  };

async function fetchPayer(dispatch: AppDispatch, { companyRef, membershipRef }: Bill) {
  if (companyRef) await dispatch(fetchCompanyGet({ companyId: companyRef }));
  else if (membershipRef) await dispatch(fetchMembershipGet({ membershipId: membershipRef }));
}
