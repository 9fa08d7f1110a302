import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { getShownBill, type ShownBill } from '../rules/shownBill';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalanceRefetch } from './withBalanceRefetch';

/** Wraps an administrator's request for a draft invoice. Rejects it if the draft has changed since it was shown. */
export const createBillThunkWithConflictCheck = <Args extends { billId: string; seen: ShownBill }, Result>(
  call: ThunkCreator<Args, Result>,
) =>
  withBalanceRefetch(
    createThunkWithConflictCheck(
      fetchBillItemsGet,
      ({ seen }, { payload }) => throwIfChanged(seen, getShownBill(payload)),
      call,
    ),
    ({ billId }: Args) => billId,
  );
