import { EXCEPTION_PAYMENT_FAILED } from '@/data/api/exceptions';
import type { Bill } from '@/data/records/bill';
import {
  NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
  NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
} from '@/data/records/notification';
import type { Transaction } from '@/data/records/transaction';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import { openPayment } from '../../money/gatewayPayments';
import { findPayer, type InvoicePayer } from '../../money/invoices';
import { isMember } from '../../money/payers';
import { describeOption } from '../../money/paymentMethods';
import { recordPayment } from '../../money/transactions';
import { notify } from '../../notifications';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import type { KeptPaymentMethod } from '../paymentMethods/data';
import { sendReceipt } from './news';

type Money = NonNullable<Transaction['money']>;

/** An invoice is paid in the currency in which it was issued. */
export const getDue = ({ altAmount, altCurrencyCode, amountWithUpcomingItems, currencyCode }: Bill) =>
  altCurrencyCode
    ? { amount: altAmount ?? 0, currencyCode: altCurrencyCode }
    : { amount: amountWithUpcomingItems, currencyCode };

export function payByCard(asking: Asking, bill: Bill, card: KeptPaymentMethod) {
  const { label, type } = describeOption(asking.data, card);
  if (card.isDeclined) {
    notify(asking, bill.organizationRef, NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED, describe(asking.data, bill));
    throw new Refusal(EXCEPTION_PAYMENT_FAILED, 'The card was declined. Try a different payment method.');
  }
  settle(asking, bill, type, label);
}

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
  recordInvoicePayment(asking, bill);
  return { id: money.id };
}

/** An invoice whose payment came to nothing can be paid, or voided, like any other. */
export function dropPayment(bill: Bill) {
  delete bill.transaction;
  delete bill.paymentType;
}

/** The money has come, or gone back. */
export function settle(asking: Asking, bill: Bill, paymentType: string, paymentMethodLabel?: string) {
  const money: Money = { ...createMoney(bill, paymentType), status: 'APPROVED', paymentMethodLabel };
  Object.assign(bill, { paymentType, transaction: { money } });
  recordInvoicePayment(asking, bill);
  tellOfPayment(asking, bill);
}

/** In the history of whoever pays. */
export function recordInvoicePayment(
  { data, viewer }: Asking,
  { id, organizationRef, paymentType = '', transaction, ...bill }: Bill,
  date?: string,
) {
  recordPayment(data, {
    paymentType,
    transaction,
    organizationRef,
    userRef: findMemberRef(data, bill),
    companyRef: bill.companyRef ?? undefined,
    createdByRef: viewer?.userRef,
    goods: 'Invoice',
    itemRef: id,
    date,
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

const describe = (data: Data, bill: Bill) => ({
  invoice: { id: bill.id, ...getDue(bill), companyRef: bill.companyRef, userRef: findMemberRef(data, bill) },
});

/** The person who pays an invoice, if it isn't a company. */
function findMemberRef(data: Data, bill: InvoicePayer) {
  const payer = findPayer(data, bill);
  return payer && isMember(payer) ? payer.userRef : undefined;
}
