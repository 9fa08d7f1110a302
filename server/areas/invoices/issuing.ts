import { MINUTE } from '@/data/helpers/durations';
import { getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
import type { Bill } from '@/data/records/bill';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import {
  addLine,
  findLocation,
  findPayer,
  isCollecting,
  isEmpty,
  isIssuedByItself,
  type KeptBill,
  listLines,
  numberIssued,
} from '../../money/invoices';
import { findDefaultCard } from '../../money/paymentMethods';
import { renewSubscriptions } from '../../money/subscriptions';
import { removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { tellPayer } from './news';
import { payByCard } from './payments';
import { keepWording } from './wording';

/**
 * At the end of a period its invoice is closed, and issued for those who want that to happen by itself. What the next
 * period costs is on it by then.
 */
export function endPeriods(data: Data) {
  renewSubscriptions(data);
  // Periods end with a minute, and the next one starts after it.
  const ended = data.bills.filter(
    (bill) => isCollecting(bill) && bill.endDate && Date.parse(bill.endDate) + MINUTE <= Date.now(),
  );
  for (const bill of ended) {
    Object.assign(bill, { isActive: false, isPrepaid: false });
    if (isEmpty(data, bill)) removeWhere(data.bills, (each) => each === bill);
    else if (isIssuedByItself(data, bill))
      issue({ data }, bill, { isCharged: Boolean(findPayer(data, bill)?.billAutoPay) });
  }
}

/** Issues a draft: what was still to come is on it now, and its amounts stay. */
export function issue(asking: Asking, bill: KeptBill, { isCharged }: { isCharged: boolean }) {
  const { data } = asking;
  for (const item of bill.upcomingItems) addLine(data, bill, { ...item, id: createId() });
  Object.assign(bill, { upcomingItems: [], amountWithUpcomingItems: bill.amount });
  convert(data, bill);
  seal(data, bill);

  // There is nothing to charge for an invoice of nothing.
  const card = isCharged && bill.amount > 0 ? findDefaultCard(data, bill) : undefined;
  if (!card) {
    tellPayer(data, bill, 'INVOICE_FINALIZE_PUSH');
    return;
  }
  try {
    payByCard(asking, bill, card);
    tellPayer(data, bill, 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH');
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    bill.autoChargeFailed = true;
    tellPayer(data, bill, 'BILL_AUTO_CHARGE_FAILED_PUSH');
  }
}

/** Gives an invoice its number and its words, which stay. */
export function seal(data: Data, bill: KeptBill) {
  const lines = listLines(data, bill);
  const altCurrencyCode = lines.find((line) => line.altCurrencyCode)?.altCurrencyCode;
  const altAmount = getSumRounded(lines.reduce((sum, { altGrossAmount = 0 }) => sum + altGrossAmount, 0));
  Object.assign(bill, altCurrencyCode && { altCurrencyCode, altAmount });
  numberIssued(data, bill);
  Object.assign(bill, { finalizeDate: new Date().toISOString(), isActive: false });
  keepWording(data, bill);
}

/** Adds the amounts in the currency in which the payer wants their invoices. */
function convert(data: Data, bill: Bill) {
  const { altCurrencyRef } = findPayer(data, bill) ?? {};
  const currency = findLocation(data, bill).altCurrencies?.find(({ id }) => id === altCurrencyRef);
  if (!currency) return;
  const { currencyCode: altCurrencyCode, exchangeRate } = currency;
  const toCurrency = (amount: number) => getPriceRoundedToCurrencyFraction(amount * exchangeRate, altCurrencyCode);
  for (const line of listLines(data, bill)) {
    const altTaxAmount = line.taxAmount && toCurrency(line.taxAmount);
    Object.assign(line, { altCurrencyCode, altGrossAmount: toCurrency(line.grossAmount), altTaxAmount });
  }
}
