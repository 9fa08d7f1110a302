import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import type { Data } from '../../data/data';
import { hasRefunds } from '../../money/gateways';
import {
  addLine,
  createInvoice,
  findInvoice,
  findLocation,
  type KeptBill,
  type KeptBillItem,
  listLines,
  voidInvoice,
} from '../../money/invoices';
import { takePart } from '../../money/lineAmounts';
import { createId } from '../../secrets';
import { seal } from './issuing';
import { tellOfRefundDue, tellPayer } from './news';
import { settle } from './payments';

/**
 * Corrects the invoices of which something is no longer owed, each once for all that a request has changed. One whose
 * payment is under way is corrected when that has ended.
 */
export function correctInvoices(data: Data) {
  for (const bill of new Set([...data.corrections.keys()].map((line) => findInvoice(data, line)))) {
    if (!bill || transactionMoneyStatusIsPending(bill.transaction)) continue;
    if (bill.transaction) giveBack(data, bill);
    else if (!bill.voidDate) issueAnew(data, bill);
    for (const line of listLines(data, bill)) data.corrections.delete(line);
  }
}

/** Issues what is left of an invoice that nobody has paid, and voids it. Its payer hears of both at once. */
function issueAnew(data: Data, bill: KeptBill) {
  const left = listLines(data, bill)
    .filter(({ grossAmount, returned }) => returned === undefined || returned < grossAmount)
    .map((line) => ({ ...line, ...takePart(line, line.grossAmount - (line.returned ?? 0)) }));
  const next = left.length > 0 ? writeCorrection(data, bill, left) : undefined;
  voidInvoice(data, bill);
  if (!next) return tellPayer(data, bill, 'INVOICE_VOIDED_PUSH');
  next.autoChargeFailed = bill.autoChargeFailed;
  tellPayer(data, next, 'INVOICE_FINALIZE_PUSH', `It replaces ${bill.title}, which you no longer need to pay.`);
}

/** Gives back a part of what was paid: by the service that has taken it, if that does so, or else by an administrator. */
function giveBack(data: Data, bill: KeptBill) {
  const lines = listLines(data, bill).flatMap((line) => {
    const before = data.corrections.get(line);
    return before === undefined ? [] : { ...line, ...takePart(line, before, line.returned) };
  });
  const credit = writeCorrection(data, bill, lines);
  const { paymentType = '', transaction } = bill;
  if (hasRefunds(data, bill)) settle({ data }, credit, paymentType, transaction?.money?.paymentMethodLabel);
  else {
    tellPayer(data, credit, 'INVOICE_FINALIZE_PUSH');
    tellOfRefundDue(data, credit);
  }
}

/** An invoice in the currency of the one that it corrects. */
function writeCorrection(data: Data, bill: KeptBill, lines: KeptBillItem[]) {
  const correction: KeptBill = createInvoice(data, findLocation(data, bill), bill);
  Object.assign(correction, { corrects: bill.id, currencyCode: bill.currencyCode });
  for (const { returned, ...line } of lines) addLine(data, correction, { ...line, id: createId(), corrects: line.id });
  seal(data, correction);
  return correction;
}
