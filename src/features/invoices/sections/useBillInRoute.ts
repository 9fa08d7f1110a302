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

/**
 * Returns the invoice in the route. Undefined until its lines are loaded, because the list of invoices doesn't contain
 * them.
 */
export function useBillInRoute(): BillInRoute {
  // Refetch on focus, because the lines open screens that can change the invoice.
  const load = useLoadOnFocus(fetchBillWithBalance, { billId: useRouteParameter('billId') ?? '' });
  const bill = useSelectorBillByBillIdInRoute();
  const billItems = useSelectorBillItemsByBillIdInRoute();
  const areLinesKnown = billItems.length > 0 || (!load.isLoading && !load.error);
  return { load, bill: areLinesKnown ? bill : undefined, billItems };
}
