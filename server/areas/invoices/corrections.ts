import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import type { Data } from '../../data/data';
import { hasAutomaticRefunds } from '../../money/gateways';
import {
  addInvoiceLine,
  createInvoice,
  findInvoice,
  findLocation,
  listLines,
  type StoredBill,
  type StoredBillItem,
  voidInvoice,
} from '../../money/invoices';
import { getPartialLineAmounts } from '../../money/lineAmounts';
import { createId } from '../../secrets';
import { notifyOfRefundDue, notifyPayer } from './invoiceNotifications';
import { finalizeInvoice } from './issuing';
import { completePayment } from './payments';

/**
 * Corrects issued invoices after items were cancelled or reduced, once for all changes of a request. Invoices with a
 * pending payment are corrected after it has ended.
 */
export function correctInvoices(data: Data) {
  for (const bill of new Set([...data.pendingCorrections.keys()].map((line) => findInvoice(data, line)))) {
    if (!bill || transactionMoneyStatusIsPending(bill.transaction)) continue;
    if (bill.transaction) refundInvoicePartially(data, bill);
    else if (!bill.voidDate) replaceInvoice(data, bill);
    for (const line of listLines(data, bill)) data.pendingCorrections.delete(line);
  }
}

/**
 * Replaces an unpaid invoice with one for the remaining charges, and voids it. The payer gets a single notification.
 */
function replaceInvoice(data: Data, bill: StoredBill) {
  const left = listLines(data, bill)
    .filter(({ grossAmount, returned }) => returned === undefined || returned < grossAmount)
    .map((line) => ({ ...line, ...getPartialLineAmounts(line, line.grossAmount - (line.returned ?? 0)) }));
  const next = left.length > 0 ? createCorrection(data, bill, left) : undefined;
  voidInvoice(data, bill);
  if (!next) return notifyPayer(data, bill, 'INVOICE_VOIDED_PUSH');
  next.autoChargeFailed = bill.autoChargeFailed;
  notifyPayer(data, next, 'INVOICE_FINALIZE_PUSH', `It replaces ${bill.title}, which you no longer need to pay.`);
}

/**
 * Refunds part of a paid invoice: automatically if the payment service supports it, otherwise an administrator has to.
 */
function refundInvoicePartially(data: Data, bill: StoredBill) {
  const lines = listLines(data, bill).flatMap((line) => {
    const before = data.pendingCorrections.get(line);
    return before === undefined ? [] : { ...line, ...getPartialLineAmounts(line, before, line.returned) };
  });
  const credit = createCorrection(data, bill, lines);
  const { paymentType = '', transaction } = bill;
  if (hasAutomaticRefunds(data, bill))
    completePayment({ data }, credit, paymentType, transaction?.money?.paymentMethodLabel);
  else {
    notifyPayer(data, credit, 'INVOICE_FINALIZE_PUSH');
    notifyOfRefundDue(data, credit);
  }
}

/** Creates an invoice that corrects another one, in the same currency. */
function createCorrection(data: Data, bill: StoredBill, lines: StoredBillItem[]) {
  const correction: StoredBill = createInvoice(data, findLocation(data, bill), bill);
  Object.assign(correction, { corrects: bill.id, currencyCode: bill.currencyCode });
  for (const { returned, ...line } of lines)
    addInvoiceLine(data, correction, { ...line, id: createId(), corrects: line.id });
  finalizeInvoice(data, correction);
  return correction;
}
