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
import { findPayer, type PayerRef } from '../../money/invoices';
import { isMembership } from '../../money/payers';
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

export function payByCard(context: RequestContext, bill: Bill, card: StoredPaymentMethod) {
  const { label, type } = createPaymentOption(context.data, card);
  if (card.isDeclined) {
    notifyAdministrators(
      context,
      bill.organizationRef,
      NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
      createNotificationDetails(context.data, bill),
    );
    throw new RequestError(EXCEPTION_PAYMENT_FAILED, 'The card was declined. Try a different payment method.');
  }
  completePayment(context, bill, type, label);
}

/** Starts a payment at the gateway. Returns the payment request, with which the payer continues. */
export function payAtGateway(context: RequestContext, bill: Bill, paymentType: string) {
  const money = createBillPayment(bill, paymentType);
  const { companyRef, organizationRef, title } = bill;
  const transaction = startGatewayPayment(context.data, paymentType, money, {
    title,
    owner: { organizationRef, ...(companyRef ? { companyRef } : { userRef: context.viewer?.userRef }) },
    onPaid: () => notifyOfPayment(context, bill),
    onFailed: () => {
      removeFailedPayment(bill);
      notifyAdministrators(
        context,
        bill.organizationRef,
        NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
        createNotificationDetails(context.data, bill),
      );
    },
  });
  Object.assign(bill, { paymentType, transaction });
  recordInvoicePayment(context, bill);
  return { id: money.id };
}

/** Removes a failed or cancelled payment, so that the invoice can be paid or voided again. */
export function removeFailedPayment(bill: Bill) {
  delete bill.transaction;
  delete bill.paymentType;
}

/** Marks an invoice as paid, or a refund as paid out. */
export function completePayment(context: RequestContext, bill: Bill, paymentType: string, paymentMethodLabel?: string) {
  const money: Money = { ...createBillPayment(bill, paymentType), status: 'APPROVED', paymentMethodLabel };
  Object.assign(bill, { paymentType, transaction: { money } });
  recordInvoicePayment(context, bill);
  notifyOfPayment(context, bill);
}

/** Adds the payment to the payer's history. */
export function recordInvoicePayment(
  { data, viewer }: RequestContext,
  { id, organizationRef, paymentType = '', transaction, ...bill }: Bill,
  date?: string,
) {
  recordPayment(data, {
    paymentType,
    transaction,
    organizationRef,
    userRef: findMemberUserRef(data, bill),
    companyRef: bill.companyRef ?? undefined,
    createdByRef: viewer?.userRef,
    goods: 'Invoice',
    itemRef: id,
    date,
  });
}

function notifyOfPayment(context: RequestContext, bill: Bill) {
  // A negative amount is a refund, not a payment of the user.
  if (bill.amount > 0)
    notifyAdministrators(
      context,
      bill.organizationRef,
      NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
      createNotificationDetails(context.data, bill),
    );
  sendReceipt(context.data, bill);
}

/** Transactions only name the gateway: `PAYMENT_TYPE_STRIPE_CARD` becomes `STRIPE_PAYMENT_TYPE`. */
const createBillPayment = (bill: Bill, paymentType: string) => ({
  id: createId() as string,
  ...getAmountDue(bill),
  paymentType: `${paymentType.replace(/^PAYMENT_TYPE_|_CARD$/g, '')}_PAYMENT_TYPE`,
});

const createNotificationDetails = (data: Data, bill: Bill) => ({
  invoice: { id: bill.id, ...getAmountDue(bill), companyRef: bill.companyRef, userRef: findMemberUserRef(data, bill) },
});

/** User id of the payer, unless the payer is a company. */
function findMemberUserRef(data: Data, bill: PayerRef) {
  const payer = findPayer(data, bill);
  return payer && isMembership(payer) ? payer.userRef : undefined;
}
