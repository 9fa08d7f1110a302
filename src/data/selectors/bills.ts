import { createSelector } from 'reselect';
import { compareDates } from '@/data/helpers/sorting';
import { compareTexts, getStringToCompare } from '@/data/helpers/texts';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectBillItems = createSelector(
  [(state: RootState) => state.billItemsReducers.billItems, (_: RootState, billId: string | undefined) => billId],
  (billItems, billId) => getSortedBillItems(billItems.filter(({ billRef }) => billRef === billId)),
);

/** The invoice that the page around is about. */
export const useSelectorBillByBillIdInRoute = () => useRecordInRoute((state) => state.billsReducers.bills, 'billId');

/** Its lines, in the order in which they were added. */
export function useSelectorBillItemsByBillIdInRoute(): BillItem[] {
  const billId = useRouteParameter('billId');
  return useAppSelector((state) => selectBillItems(state, billId));
}

export const getSortedBillItems = (billItems: BillItem[]): BillItem[] =>
  [...billItems].sort((one, other) => compareDates(one.createDate, other.createDate));

/** Titles count up: the latest invoice comes first. */
export const getSortedBills = (bills: Bill[]): Bill[] =>
  [...bills].sort(
    (one, other) =>
      compareTexts(getStringToCompare(other.title), getStringToCompare(one.title)) ||
      compareDates(other.createDate, one.createDate),
  );
