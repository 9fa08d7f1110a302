import { EXCEPTION_PAYMENT_FAILED } from '@/data/api/exceptions';
import type { Bill } from '@/data/records/bill';
import {
  NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
  NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
} from '@/data/records/notification';
import type { Transaction } from '@/data/records/transaction';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { startGatewayPayment } from '../../money/gatewayPayments';
import { findPayer, type InvoicePayer } from '../../money/invoices';
import { isMember } from '../../money/payers';
import { createPaymentOption } from '../../money/paymentMethods';
import { recordPayment } from '../../money/transactions';
import { notifyAdministrators } from '../../notifications';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import type { StoredPaymentMethod } from '../paymentMethods/data';
import { sendReceipt } from './invoiceNotifications';

type Money = NonNullable<Transaction['money']>;

/** An invoice is paid in the currency in which it was issued. */
export const getAmountDue = ({ altAmount, altCurrencyCode, amountWithUpcomingItems, currencyCode }: Bill) =>
  altCurrencyCode
    ? { amount: altAmount ?? 0, currencyCode: altCurrencyCode }
    : { amount: amountWithUpcomingItems, currencyCode };

export function payByCard(asking: RequestContext, bill: Bill, card: StoredPaymentMethod) {
  const { label, type } = createPaymentOption(asking.data, card);
  if (card.isDeclined) {
    notifyAdministrators(
      asking,
      bill.organizationRef,
      NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
      createTransactionDetails(asking.data, bill),
    );
    throw new RequestError(EXCEPTION_PAYMENT_FAILED, 'The card was declined. Try a different payment method.');
  }
  completePayment(asking, bill, type, label);
}

/** The payer goes on with the request that comes back. */
export function payAtGateway(asking: RequestContext, bill: Bill, paymentType: string) {
  const money = createMoney(bill, paymentType);
  const { companyRef, organizationRef, title } = bill;
  const transaction = startGatewayPayment(asking.data, paymentType, money, {
    title,
    owner: { organizationRef, ...(companyRef ? { companyRef } : { userRef: asking.viewer?.userRef }) },
    onPaid: () => notifyOfPayment(asking, bill),
    onFailed: () => {
      removeFailedPayment(bill);
      notifyAdministrators(
        asking,
        bill.organizationRef,
        NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
        createTransactionDetails(asking.data, bill),
      );
    },
  });
  Object.assign(bill, { paymentType, transaction });
  recordInvoicePayment(asking, bill);
  return { id: money.id };
}

/** An invoice whose payment came to nothing can be paid, or voided, like any other. */
export function removeFailedPayment(bill: Bill) {
  delete bill.transaction;
  delete bill.paymentType;
}

/** The money has come, or gone back. */
export function completePayment(asking: RequestContext, bill: Bill, paymentType: string, paymentMethodLabel?: string) {
  const money: Money = { ...createMoney(bill, paymentType), status: 'APPROVED', paymentMethodLabel };
  Object.assign(bill, { paymentType, transaction: { money } });
  recordInvoicePayment(asking, bill);
  notifyOfPayment(asking, bill);
}

/** In the history of whoever pays. */
export function recordInvoicePayment(
  { data, viewer }: RequestContext,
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

function notifyOfPayment(asking: RequestContext, bill: Bill) {
  // Who gets what they are owed pays nothing.
  if (bill.amount > 0)
    notifyAdministrators(
      asking,
      bill.organizationRef,
      NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
      createTransactionDetails(asking.data, bill),
    );
  sendReceipt(asking.data, bill);
}

/** Money has types of its own: a card is its gateway's. */
const createMoney = (bill: Bill, paymentType: string) => ({
  id: createId() as string,
  ...getAmountDue(bill),
  paymentType: `${paymentType.replace(/^PAYMENT_TYPE_|_CARD$/g, '')}_PAYMENT_TYPE`,
});

const createTransactionDetails = (data: Data, bill: Bill) => ({
  invoice: { id: bill.id, ...getAmountDue(bill), companyRef: bill.companyRef, userRef: findMemberRef(data, bill) },
});

/** The person who pays an invoice, if it isn't a company. */
function findMemberRef(data: Data, bill: InvoicePayer) {
  const payer = findPayer(data, bill);
  return payer && isMember(payer) ? payer.userRef : undefined;
}
