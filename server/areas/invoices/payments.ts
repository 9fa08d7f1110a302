import { EXCEPTION_PAYMENT_FAILED } from '@/data/api/exceptions';
import { MINUTE } from '@/data/helpers/durations';
import { getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
import type { Bill } from '@/data/records/bill';
import {
  NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
  NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
} from '@/data/records/notification';
import type { Transaction } from '@/data/records/transaction';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import { openPayment } from '../../money/gatewayPayments';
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
import { isMember } from '../../money/payers';
import { describeOption, findDefaultCard } from '../../money/paymentMethods';
import { keepPaidAhead } from '../../money/planBilling';
import { renewSubscriptions } from '../../money/subscriptions';
import { recordPayment } from '../../money/transactions';
import { notify } from '../../notifications';
import { removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import type { KeptPaymentMethod } from '../paymentMethods/data';
import { sendReceipt, tellPayer } from './news';
import { keepWording } from './wording';

type Money = NonNullable<Transaction['money']>;

/** An invoice is paid in the currency in which it was issued. */
export const getDue = ({ altAmount, altCurrencyCode, amountWithUpcomingItems, currencyCode }: Bill) =>
  altCurrencyCode
    ? { amount: altAmount ?? 0, currencyCode: altCurrencyCode }
    : { amount: amountWithUpcomingItems, currencyCode };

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

export function payByCard(asking: Asking, bill: Bill, card: KeptPaymentMethod) {
  const { label, type } = describeOption(asking.data, card);
  if (card.isDeclined) {
    notify(asking, bill.organizationRef, NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED, describe(asking.data, bill));
    throw new Refusal(EXCEPTION_PAYMENT_FAILED, 'The bank has declined the card.');
  }
  settle(asking, bill, type, { ...createMoney(bill, type), status: 'APPROVED', paymentMethodLabel: label });
}

export const payExternally = (asking: Asking, bill: Bill, paymentType: string) =>
  settle(asking, bill, paymentType, { ...createMoney(bill, paymentType), status: 'APPROVED' });

/** The payer goes on with the request that comes back. */
export function payAtGateway(asking: Asking, bill: Bill, paymentType: string) {
  const money = createMoney(bill, paymentType);
  const { companyRef, organizationRef, title } = bill;
  const transaction = openPayment(asking.data, paymentType, money, {
    title,
    owner: { organizationRef, ...(companyRef ? { companyRef } : { userRef: asking.viewer?.userRef }) },
    onPaid: () => tellOfPayment(asking, bill),
    onFailed: () => {
      dropPayment(bill);
      notify(asking, bill.organizationRef, NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED, describe(asking.data, bill));
    },
  });
  Object.assign(bill, { paymentType, transaction });
  record(asking, bill);
  return { id: money.id };
}

/** An invoice whose payment came to nothing can be paid, or voided, like any other. */
export function dropPayment(bill: Bill) {
  delete bill.transaction;
  delete bill.paymentType;
}

function settle(asking: Asking, bill: Bill, paymentType: string, money: Money) {
  Object.assign(bill, { paymentType, transaction: { money } });
  record(asking, bill);
  tellOfPayment(asking, bill);
}

/** In the history of whoever pays. */
function record({ data, viewer }: Asking, { id, organizationRef, paymentType = '', transaction, ...bill }: Bill) {
  const payer = findPayer(data, bill);
  recordPayment(data, {
    paymentType,
    transaction,
    organizationRef,
    userRef: payer && isMember(payer) ? payer.userRef : undefined,
    companyRef: bill.companyRef ?? undefined,
    createdByRef: viewer?.userRef,
    goods: 'Invoice',
    itemRef: id,
  });
}

function tellOfPayment(asking: Asking, bill: Bill) {
  // Who gets what they are owed pays nothing.
  if (bill.amount > 0)
    notify(asking, bill.organizationRef, NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED, describe(asking.data, bill));
  sendReceipt(asking.data, bill);
}

/** Money has types of its own: a card is its gateway's. */
const createMoney = (bill: Bill, paymentType: string) => ({
  id: createId() as string,
  ...getDue(bill),
  paymentType: `${paymentType.replace(/^PAYMENT_TYPE_|_CARD$/g, '')}_PAYMENT_TYPE`,
});

function describe(data: Data, bill: Bill) {
  const payer = findPayer(data, bill);
  const userRef = payer && isMember(payer) ? payer.userRef : undefined;
  return { invoice: { id: bill.id, ...getDue(bill), companyRef: bill.companyRef, userRef } };
}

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
