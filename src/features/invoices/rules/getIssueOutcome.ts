import type { Bill } from '@/data/records/bill';

/** What became of an invoice that was issued and charged at once; "sent" is one whose money has yet to arrive. */
export function getIssueOutcome(bill: Bill): 'paid' | 'sent' | 'failed' {
  switch (bill.transaction?.money?.status) {
    case 'FAILED':
    case 'CANCELED':
      return 'failed';
    case 'PENDING':
    case 'PROCESSING':
      return 'sent';
    case undefined:
      // Nothing is charged for an invoice of nothing, or without a card.
      return bill.autoChargeFailed ? 'failed' : 'sent';
    default:
      return 'paid';
  }
}
