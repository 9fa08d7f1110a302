import { createSelector } from 'reselect';
import { isSameId } from '@/data/comparison/ids';
import { compareDates, getSortedByDate } from '@/data/comparison/sorting';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { Membership } from '@/data/records/membership';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectBillItems = createSelector(
  [(state: RootState) => state.billItemsReducers.billItems, (_: RootState, billId: string | undefined) => billId],
  (billItems, billId) => getSortedByDate(billItems.filter(({ billRef }) => billRef === billId)),
);

/** The payer of invoices. If there is no `companyId`, it is a member. */
export interface BillPayerIds {
  companyId?: string;
  membershipId?: Membership['id'];
}

const selectBillsByPayer = createSelector(
  [
    (state: RootState) => state.billsReducers.bills,
    (_: RootState, { companyId }: BillPayerIds) => companyId,
    (_: RootState, { membershipId }: BillPayerIds) => membershipId,
  ],
  (bills, companyId, membershipId) =>
    getSortedBills(
      bills.filter(({ companyRef, membershipRef }) =>
        companyId ? isSameId(companyRef, companyId) : isSameId(membershipRef, membershipId),
      ),
    ),
);

export const useSelectorBillsByPayer = (owner: BillPayerIds): Bill[] =>
  useAppSelector((state) => selectBillsByPayer(state, owner));

/** Returns the company or member that pays an invoice, if it is in the store. */
export const selectBillPayer = (state: RootState, { companyRef, membershipRef }: BillPayerRefs) =>
  companyRef
    ? state.companiesReducers.companies.find(({ id }) => isSameId(id, companyRef))
    : state.membershipsReducers.memberships.find(({ id }) => isSameId(id, membershipRef));

type BillPayerRefs = Pick<Bill, 'companyRef' | 'membershipRef'>;

export const useSelectorBillByBillIdInRoute = () => useRecordInRoute((state) => state.billsReducers.bills, 'billId');

/** Returns the lines of the current page's invoice, the oldest first. */
export function useSelectorBillItemsByBillIdInRoute(): BillItem[] {
  const billId = useRouteParameter('billId');
  return useAppSelector((state) => selectBillItems(state, billId));
}

/** Sorts invoices by their number, the highest first. */
export const getSortedBills = (bills: Bill[]): Bill[] =>
  [...bills].sort(
    (one, other) =>
      compareTexts(getStringToCompare(other.title), getStringToCompare(one.title)) ||
      compareDates(other.createDate, one.createDate),
  );
