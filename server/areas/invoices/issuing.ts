import { MINUTE } from '@/data/dates/durations';
import { getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import {
  addInvoiceLine,
  assignInvoiceNumber,
  findLocation,
  findPayer,
  isCollectingCharges,
  isEmpty,
  isIssuedAutomatically,
  listLines,
  type StoredBill,
} from '../../money/invoices';
import { getTaxAmount } from '../../money/lineAmounts';
import { findDefaultCard } from '../../money/paymentMethods';
import { renewSubscriptions } from '../../money/subscriptions';
import { removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { notifyPayer } from './invoiceNotifications';
import { storeInvoiceTexts } from './invoiceTexts';
import { payByCard } from './payments';

/**
 * Closes the drafts whose period has ended, and issues them if the payer has automatic invoices. By then, they contain
 * the plan's next period.
 */
export function closeEndedDrafts(data: Data) {
  renewSubscriptions(data);
  // The billing period of a plan includes the minute of `endDate`. Other drafts are closed a minute later, too.
  const ended = data.bills.filter(
    (bill) => isCollectingCharges(bill) && bill.endDate && Date.parse(bill.endDate) + MINUTE <= Date.now(),
  );
  for (const bill of ended) {
    Object.assign(bill, { isActive: false, isPrepaid: false });
    if (isEmpty(data, bill)) removeWhere(data.bills, (each) => each === bill);
    else if (isIssuedAutomatically(data, bill))
      issueInvoice({ data }, bill, { isCharged: Boolean(findPayer(data, bill)?.billAutoPay) });
  }
}

/** Issues a draft. Adds its upcoming items, and fixes its amounts. */
export function issueInvoice(context: RequestContext, bill: StoredBill, { isCharged }: { isCharged: boolean }) {
  const { data } = context;
  for (const item of bill.upcomingItems) addInvoiceLine(data, bill, { ...item, id: createId() });
  Object.assign(bill, { upcomingItems: [], amountWithUpcomingItems: bill.amount });
  addAltCurrencyAmounts(data, bill);
  finalizeInvoice(data, bill);

  // Only a positive amount can be charged.
  const card = isCharged && bill.amount > 0 ? findDefaultCard(data, bill) : undefined;
  if (!card) {
    notifyPayer(data, bill, 'INVOICE_FINALIZE_PUSH');
    return;
  }
  try {
    payByCard(context, bill, card);
    notifyPayer(data, bill, 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH');
  } catch (error) {
    if (!(error instanceof RequestError)) throw error;
    bill.autoChargeFailed = true;
    notifyPayer(data, bill, 'BILL_AUTO_CHARGE_FAILED_PUSH');
  }
}

/** Sets the number, the date of issue and the texts of an invoice, which never change afterwards. */
export function finalizeInvoice(data: Data, bill: StoredBill) {
  const lines = listLines(data, bill);
  const altCurrencyCode = lines.find((line) => line.altCurrencyCode)?.altCurrencyCode;
  const altAmount = roundSum(lines.reduce((sum, { altGrossAmount = 0 }) => sum + altGrossAmount, 0));
  Object.assign(bill, altCurrencyCode && { altCurrencyCode, altAmount });
  assignInvoiceNumber(data, bill);
  Object.assign(bill, { finalizeDate: new Date().toISOString(), isActive: false });
  storeInvoiceTexts(data, bill);
}

/** Adds the amounts in the payer's additional currency, if they have one. */
function addAltCurrencyAmounts(data: Data, bill: Bill) {
  const { altCurrencyRef } = findPayer(data, bill) ?? {};
  const currency = findLocation(data, bill).altCurrencies?.find(({ id }) => id === altCurrencyRef);
  if (!currency) return;
  const { currencyCode: altCurrencyCode, exchangeRate } = currency;
  for (const line of listLines(data, bill)) {
    const altGrossAmount = getPriceRoundedToCurrencyFraction(line.grossAmount * exchangeRate, altCurrencyCode);
    const altTaxAmount = getTaxAmount({ ...line, currencyCode: altCurrencyCode, grossAmount: altGrossAmount });
    Object.assign(line, { altCurrencyCode, altGrossAmount, altTaxAmount });
  }
}
