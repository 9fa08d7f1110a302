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
  addToActiveDraft,
  findInvoice,
  findLocation,
  isEmpty,
  isLinePaid,
  listChargedLines,
  recalculatePurchasePrice,
  removeLine,
  type StoredBillItem,
  sumLineCharges,
  updateLine,
} from './invoices';
import { getPartialLineAmounts } from './lineAmounts';

/*
 * How invoices change if a sale gets another price or is cancelled:
 *
 * | invoice        | higher price                             | lower price, or cancelled                            |
 * | -------------- | ---------------------------------------- | ---------------------------------------------------- |
 * | draft          | updates the line                         | updates or removes the line                          |
 * | issued, unpaid | adds the difference to the current draft | voids the invoice, and issues a new one for the rest |
 * | paid           | adds the difference to the current draft | issues a credit note for the difference              |
 *
 * Drafts never contain refunds, which would be delayed, or lost if the draft was deleted. The corrections of issued
 * invoices are created before the response is sent, once for all changes: see `areas/invoices/corrections.ts`.
 *
 * If a sale is on several invoices, they change in this order. Otherwise, the payer would get a refund for one invoice
 * while another one is still unpaid.
 */

/** Issued invoice lines whose charge was reduced, with the amount by which it had been reduced before. */
export type PendingCorrections = Map<StoredBillItem, number>;

/** Changes the price of a sale. Returns the refund. */
export function changePriceOfSale(
  data: Data,
  sold: StoredBillItem,
  price: Required<Pick<BillItem, 'amount' | 'grossAmount'>>,
): Refund {
  const [first, ...others] = listLinesInReductionOrder(data, sold.itemRef);
  const bill = first && findInvoice(data, first);
  // The location may have changed its currency since the sale.
  if (!bill || findLocation(data, bill).currencyCode !== sold.currencyCode)
    throw new RequestError(EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED, 'No invoice charges it any more.');
  const amount = roundSum(price.amount - (sold.amount ?? 0));
  const grossAmount = roundSum(price.grossAmount - sold.grossAmount);
  const changed = roundSum(first.grossAmount + grossAmount);
  let refund: Refund = {};
  // A line without a charge stays on its draft if the sale has no other lines, because the price may change again.
  if (!bill.finalizeDate && (changed > 0 || others.length === 0))
    updateLine(data, first, { amount: roundSum((first.amount ?? 0) + amount), grossAmount: changed });
  else if (grossAmount <= 0) refund = decreaseChargeOfSale(data, sold.itemRef, -grossAmount);
  else {
    const { altCurrencyCode, altGrossAmount, altTaxAmount, createDate, returned, taxAmount, ...line } = first;
    const difference = { ...line, amount, grossAmount, id: createId(), corrects: line.id };
    recalculatePurchasePrice(data, addToActiveDraft(data, findLocation(data, bill), bill, difference));
  }
  // Store the exact amount, because the app compares it with the price of the booked hours.
  sold.amount = price.amount;
  return refund;
}

/** Reduces what is charged for a sale by an amount, or to 0. Returns the part that was already paid, as a refund. */
export function decreaseChargeOfSale(
  data: Data,
  itemRef: string | null | undefined,
  wanted = Number.POSITIVE_INFINITY,
): Refund {
  let left = wanted;
  let money = 0;
  let moneyDue = 0;
  for (const line of listLinesInReductionOrder(data, itemRef)) {
    const part = Math.min(sumLineCharges([line]), left);
    decreaseLineAmount(data, line, part);
    left = roundSum(left - part);
    const bill = findInvoice(data, line);
    if (!bill || !isLinePaid(data, line)) continue;
    money = roundSum(money + part);
    if (!hasAutomaticRefunds(data, bill)) moneyDue = roundSum(moneyDue + part);
  }
  return money > 0 ? { money, moneyDue } : {};
}

/** Removes all charges for a sale that aren't paid yet. */
export function cancelUnpaidChargesOfSale(data: Data, itemRef: string) {
  for (const line of listChargedLines(data, itemRef))
    if (!isLinePaid(data, line)) decreaseLineAmount(data, line, sumLineCharges([line]));
}

/** Lists the invoice lines of a sale in the order in which their charges are reduced. */
function listLinesInReductionOrder(data: Data, itemRef: string | null | undefined) {
  const getRow = (line: StoredBillItem) => {
    const { finalizeDate, transaction } = findInvoice(data, line) ?? {};
    return Number(Boolean(finalizeDate)) + Number(Boolean(transaction));
  };
  return listChargedLines(data, itemRef)
    .reverse()
    .sort((one, other) => getRow(one) - getRow(other));
}

/** Reduces the charge of an invoice line by an amount that includes tax. */
export function decreaseLineAmount(data: Data, line: StoredBillItem, part: number) {
  const { billRef, grossAmount, returned: before = 0 } = line;
  if (!findInvoice(data, line)?.finalizeDate) {
    if (part < grossAmount) updateLine(data, line, getPartialLineAmounts(line, grossAmount - part));
    else removeLine(data, line);
    removeWhere(data.bills, (bill) => bill.id === billRef && isEmpty(data, bill));
  } else if (part > 0) {
    if (!data.pendingCorrections.has(line)) data.pendingCorrections.set(line, before);
    line.returned = roundSum(before + part);
    recalculatePurchasePrice(data, line);
  }
}
