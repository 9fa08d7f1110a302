import type { Bill } from '@/data/records/bill';

/** Returns the result of issuing an invoice and charging it. "sent" means that it was issued, but is not paid yet. */
export function getIssuedBillOutcome(bill: Bill): 'paid' | 'sent' | 'failed' {
  switch (bill.transaction?.money?.status) {
    case 'FAILED':
    case 'CANCELED':
      return 'failed';
    case 'PENDING':
    case 'PROCESSING':
      return 'sent';
    case undefined:
      // Nothing is charged if the total is zero, or the payer has no saved card.
      return bill.autoChargeFailed ? 'failed' : 'sent';
    default:
      return 'paid';
  }
}
