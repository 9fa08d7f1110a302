import type { StoreCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { getSeenBill, type SeenBill } from '../rules/seenBill';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalance } from './withBalance';

/** For what administrators do with a draft: others may have written on it since. */
export const decideOnBill = <Args extends { billId: string; seen: SeenBill }, Result>(call: StoreCall<Args, Result>) =>
  withBalance(
    storeDecision(fetchBillItemsGet, ({ seen }, { payload }) => checkSeen(seen, getSeenBill(payload)), call),
    ({ billId }: Args) => billId,
  );
