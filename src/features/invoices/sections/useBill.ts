import type { LoadState } from '@/data/hooks/useLoad';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { useSelectorBillByBillIdInRoute, useSelectorBillItemsByBillIdInRoute } from '@/data/selectors/bills';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { fetchBillWithBalance } from '../api/fetchBillWithBalance';

interface BillInRoute {
  load: LoadState;
  bill: Bill | undefined;
  billItems: BillItem[];
}

/** The invoice that the page is about. A list brings it without its lines: it counts once these are known. */
export function useBill(): BillInRoute {
  // What is issued and paid is what the server has: its lines lead to dialogs that change them, and to what they bill.
  const load = useLoadOnFocus(fetchBillWithBalance, { billId: useRouteParameter('billId') ?? '' });
  const bill = useSelectorBillByBillIdInRoute();
  const billItems = useSelectorBillItemsByBillIdInRoute();
  const areLinesKnown = billItems.length > 0 || (!load.isLoading && !load.error);
  return { load, bill: areLinesKnown ? bill : undefined, billItems };
}
