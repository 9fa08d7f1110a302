import { MINUTE } from '@/data/helpers/durations';
import { getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
import type { Bill } from '@/data/records/bill';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import {
  addLine,
  carryOverCredit,
  findPayer,
  isCollecting,
  isEmpty,
  isIssuedByItself,
  type KeptBill,
  listLines,
  makeUpFor,
  netCredits,
  numberIssued,
} from '../../money/invoices';
import { findDefaultCard } from '../../money/paymentMethods';
import { keepPaidAhead } from '../../money/planBilling';
import { renewSubscriptions } from '../../money/subscriptions';
import { removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { tellPayer } from './news';
import { payByCard } from './payments';
import { keepWording } from './wording';

/**
 * At the end of a period its invoice is closed, and issued for those who want that to happen by itself. What the next
 * period costs is on it by then. One that gives something back waits for somebody to do so, or for its payer to return.
 */
export function endPeriods(data: Data) {
  renewSubscriptions(data);
  // Periods end with a minute, and the next one starts after it.
  const ended = data.bills.filter(
    (bill) => isCollecting(bill) && bill.endDate && Date.parse(bill.endDate) + MINUTE <= Date.now(),
  );
  for (const bill of ended) {
    Object.assign(bill, { isActive: false, isPrepaid: false });
    carryOverCredit(data, bill);
    if (isEmpty(data, bill)) removeWhere(data.bills, (each) => each === bill);
    else if (bill.amount >= 0 && isIssuedByItself(data, bill))
      issue({ data }, bill, { isCharged: Boolean(findPayer(data, bill)?.billAutoPay) });
  }
}

/**
 * Issues a draft: what was still to come is on it now, and its amounts stay. Nothing is issued where the payer is owed
 * more than that. Gives the invoice on which its lines are then.
 */
export function issue(asking: Asking, bill: KeptBill, { isCharged }: { isCharged: boolean }): KeptBill {
  const { data } = asking;
  const added = bill.upcomingItems.map((item) => addLine(data, bill, { ...item, id: createId() }));
  const payer = findPayer(data, bill);
  // A subscription that lies ahead can be billed before it starts, and isn't billed again then.
  if (payer && added.length > 0) keepPaidAhead(data, payer, added);
  Object.assign(bill, { upcomingItems: [], amountWithUpcomingItems: bill.amount });
  const netted = netCredits(data, bill);
  if (netted !== bill) return netted;
  convert(data, bill);
  numberIssued(data, bill);
  Object.assign(bill, { finalizeDate: new Date().toISOString(), isActive: false });
  keepWording(data, bill);

  // There is nothing to charge for an invoice of nothing.
  const card = isCharged && bill.amount > 0 ? findDefaultCard(data, bill) : undefined;
  if (!card) {
    tellPayer(data, bill, 'INVOICE_FINALIZE_PUSH');
    return bill;
  }
  try {
    payByCard(asking, bill, card);
    tellPayer(data, bill, 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH');
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    bill.autoChargeFailed = true;
    tellPayer(data, bill, 'BILL_AUTO_CHARGE_FAILED_PUSH');
  }
  return bill;
}

/**
 * Adds the amounts in the currency in which the payer wants their invoices. What makes up for a line is what that came
 * to, whatever the rate is by now.
 */
function convert(data: Data, bill: Bill) {
  const { altCurrencyRef } = findPayer(data, bill) ?? {};
  const currencies = data.organizations.find(({ id }) => id === bill.organizationRef)?.altCurrencies ?? [];
  const currency = currencies.find(({ id }) => id === altCurrencyRef);
  if (!currency) return;
  const { currencyCode: altCurrencyCode, exchangeRate } = currency;
  const toCurrency = (amount = 0) => getPriceRoundedToCurrencyFraction(amount * exchangeRate, altCurrencyCode);
  const lines = listLines(data, bill);
  for (const line of lines) {
    const corrected = data.billItems.find(({ id }) => id === line.refundOf);
    const { altGrossAmount, altTaxAmount } =
      corrected?.altCurrencyCode === altCurrencyCode
        ? makeUpFor(corrected)
        : { altGrossAmount: toCurrency(line.grossAmount), altTaxAmount: line.taxAmount && toCurrency(line.taxAmount) };
    Object.assign(line, { altCurrencyCode, altGrossAmount, altTaxAmount });
  }
  const altAmount = getSumRounded(lines.reduce((sum, { altGrossAmount = 0 }) => sum + altGrossAmount, 0));
  Object.assign(bill, { altCurrencyCode, altAmount });
}
