import { EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED } from '@/data/api/exceptions';
import { roundSum } from '@/data/money/prices';
import type { BillItem } from '@/data/records/billItem';
import type { Refund } from '@/data/records/refund';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { RequestError } from '../requestError';
import { createId } from '../secrets';
import { hasAutomaticRefunds } from './gateways';
import {
  addToInvoice,
  changeLine,
  findInvoice,
  findLocation,
  isCollectingCharges,
  isEmpty,
  isLinePaid,
  listChargingLines,
  removeLine,
  type StoredBillItem,
  sumLineCharges,
  updatePriceOfSale,
} from './invoices';
import { splitLineAmounts } from './lineAmounts';

/*
 * What was sold on an invoice may become dearer or cheaper, or be cancelled. What happens then follows from where its
 * line stands:
 *
 * |                   | dearer                                     | cheaper, or cancelled                                    |
 * | ----------------- | ------------------------------------------ | -------------------------------------------------------- |
 * | a draft           | the line changes                           | the line changes, or goes                                |
 * | an unpaid invoice | the difference comes onto the next invoice | the invoice is voided, and issued anew with what is left |
 * | a paid invoice    | the difference comes onto the next invoice | an invoice of its own gives the difference back          |
 *
 * So nobody is ever owed anything on a draft, where it would wait, or could be deleted. The last two are corrections:
 * `areas/invoices/corrections.ts` writes them before the request is answered, all that concerns an invoice at once.
 *
 * What stands on several invoices changes in the order of the rows: nobody gets back what they still owe elsewhere.
 */

/** Lines of which something is no longer charged since they were issued, each with how much was not before. */
export type Corrections = Map<StoredBillItem, number>;

/** Charges another price for a sale. Tells what comes back. */
export function changePriceOfSale(
  data: Data,
  sold: StoredBillItem,
  price: Required<Pick<BillItem, 'amount' | 'grossAmount'>>,
): Refund {
  const [first, ...others] = listReducibleLines(data, sold.itemRef);
  const bill = first && findInvoice(data, first);
  // Another price can be in another currency by now.
  if (!bill || findLocation(data, bill).currencyCode !== sold.currencyCode)
    throw new RequestError(EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED, 'No invoice charges it any more.');
  const amount = roundSum(price.amount - (sold.amount ?? 0));
  const grossAmount = roundSum(price.grossAmount - sold.grossAmount);
  const changed = roundSum(first.grossAmount + grossAmount);
  let refund: Refund = {};
  // What costs nothing now stays on its draft, if it stands nowhere else: it may cost something again.
  if (!bill.finalizeDate && (changed > 0 || others.length === 0))
    changeLine(data, first, { amount: roundSum((first.amount ?? 0) + amount), grossAmount: changed });
  else if (grossAmount <= 0) refund = reduceCharge(data, sold.itemRef, -grossAmount);
  else {
    const { altCurrencyCode, altGrossAmount, altTaxAmount, createDate, returned, taxAmount, ...line } = first;
    const difference = { ...line, amount, grossAmount, id: createId(), corrects: line.id };
    updatePriceOfSale(data, addToInvoice(data, findLocation(data, bill), bill, difference));
  }
  // The app compares it with the price of the hours, to the last digit.
  sold.amount = price.amount;
  return refund;
}

/** Charges less for a sale, or nothing any more. Returns how much of that was paid, and so comes back. */
export const reduceCharge = (data: Data, itemRef: string | null | undefined, wanted?: number): Refund =>
  reduceLines(data, listReducibleLines(data, itemRef), wanted);

/** Charges less for these invoice lines, in their order. Returns how much of that was paid. */
export function reduceLines(data: Data, lines: StoredBillItem[], wanted = Number.POSITIVE_INFINITY): Refund {
  let left = wanted;
  let money = 0;
  let moneyDue = 0;
  for (const line of lines) {
    const part = Math.min(sumLineCharges([line]), left);
    reduceLine(data, line, part);
    left = roundSum(left - part);
    const bill = findInvoice(data, line);
    if (!bill || !isLinePaid(data, line)) continue;
    money = roundSum(money + part);
    if (!hasAutomaticRefunds(data, bill)) moneyDue = roundSum(moneyDue + part);
  }
  return money > 0 ? { money, moneyDue } : {};
}

/** Charges nothing more for a sale than was paid already. */
export function cancelUnpaidCharge(data: Data, itemRef: string) {
  for (const line of listChargingLines(data, itemRef))
    if (!isLinePaid(data, line)) reduceLine(data, line, sumLineCharges([line]));
}

/** What is charged for a sale, in the order in which it changes. */
function listReducibleLines(data: Data, itemRef: string | null | undefined) {
  const getRow = (line: StoredBillItem) => {
    const { finalizeDate, transaction } = findInvoice(data, line) ?? {};
    return Number(Boolean(finalizeDate)) + Number(Boolean(transaction));
  };
  return listChargingLines(data, itemRef)
    .reverse()
    .sort((one, other) => getRow(one) - getRow(other));
}

function reduceLine(data: Data, line: StoredBillItem, part: number) {
  const { billRef, grossAmount, returned: before = 0 } = line;
  if (!findInvoice(data, line)?.finalizeDate) {
    if (part < grossAmount) changeLine(data, line, splitLineAmounts(line, grossAmount - part));
    else removeLine(data, line);
    // Nobody could issue what is empty and collects nothing any more.
    removeWhere(data.bills, (bill) => bill.id === billRef && !isCollectingCharges(bill) && isEmpty(data, bill));
  } else if (part > 0) {
    if (!data.corrections.has(line)) data.corrections.set(line, before);
    line.returned = roundSum(before + part);
    updatePriceOfSale(data, line);
  }
}
