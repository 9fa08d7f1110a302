import { EXCEPTION_PAYMENT_FAILED, EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/helpers/durations';
import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsDayPasses,
  paymentTypeIsSaved,
} from '@/data/helpers/paymentTypes';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
} from '@/data/records/billItem';
import type { EventUser } from '@/data/records/eventUser';
import { type CoveredGoods, findCovered, type Goods } from '@/data/records/goods';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { PAYMENT_TYPE_EXTERNAL, PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import { getPaymentUrlByPaymentMethodType } from '@/features/payments/rules/paymentPages';
import type { Asking } from '../access';
import type { Call } from '../api';
import type { KeptBillItem } from '../areas/invoices/data';
import type { Data, GatewayPayment } from '../data/data';
import { ownOrigin } from '../ownOrigin';
import { readObject } from '../records';
import { Refusal } from '../refusal';
import { createId } from '../secrets';
import { hasRefunds } from './gateways';
import { addToInvoice, refundOnInvoice } from './invoices';
import { changeDayPasses, findPayer, findPayers, isCompanyPaying, payCredits } from './payers';
import { keepCard } from './paymentMethods';
import type { Offer } from './quotes';
import { recordPayment } from './transactions';

/** How long a purchase waits for its payment at a gateway. */
const PAYMENT_TIME = 15 * MINUTE;
/** Banks take longer. */
const TRANSFER_TIME = MINUTE;

/** How something was paid, as its record carries it. */
export interface Payment {
  paymentType: string;
  transaction?: Transaction;
  billItem?: KeptBillItem;
}

interface Charge extends Pick<Offer, 'organization' | 'userRef' | 'companyRef' | 'goods'> {
  paymentType: string;
  /** Who buys, for themselves or for somebody else. */
  createdByRef: string;
  /** The membership that pays, if the request names one. */
  membershipId?: unknown;
  paymentMethodId?: unknown;
  price: PaymentPrice;
  /** For the page of a gateway. */
  title: string;
  /** Once a gateway has the money; what was bought is kept until then. */
  onPaid?: () => void;
  /** When a gateway won't get it: takes back what was bought. */
  onFailed: () => void;
}

const billItemTypes: Record<CoveredGoods, string> = {
  RoomBooking: BILL_ITEM_TYPE_ROOM_BOOKING,
  DeskBooking: BILL_ITEM_TYPE_DESK_BOOKING,
  Event: BILL_ITEM_TYPE_EVENT_USER,
  Service: BILL_ITEM_TYPE_SERVICE_APPLICATION,
  Credits: BILL_ITEM_TYPE_CREDITS,
};

/** Takes the payment, or opens one at a gateway, which then waits for the payer. */
export function charge(data: Data, { organization, userRef, goods, paymentType, price, ...rest }: Charge): Payment {
  const { currencyCode, moneyAmount = 0, moneyGrossAmount = 0, creditsAmount = 0, dayPassesAmount = 0 } = price;
  const { taxRate, taxIsInclusive } = price;
  const id = createId();
  const item = { amount: moneyAmount, taxRate, taxIsInclusive };
  const money = { id, amount: moneyGrossAmount, currencyCode, paymentType, item };
  const { company: employer, membership } = findPayers(data, organization.id, userRef, rest.membershipId) ?? {};
  const company = isCompanyPaying(paymentType) ? employer : undefined;
  const payer = company && { company: { id: company.id, title: company.title } };

  if (paymentType === PAYMENT_TYPE_FREE) return { paymentType };
  if (paymentType === PAYMENT_TYPE_EXTERNAL)
    return { paymentType, transaction: { money: { ...money, status: 'APPROVED' } } };
  if (paymentTypeIsCredits(paymentType)) {
    const spent = payCredits(company ?? membership, organization.id, creditsAmount);
    return { paymentType, transaction: { credits: { ...spent, membership: { id: membership?.id }, ...payer } } };
  }
  if (paymentTypeIsDayPasses(paymentType)) {
    changeDayPasses(company ?? membership, -dayPassesAmount);
    return { paymentType, transaction: { dayPasses: { amount: -dayPassesAmount, ...payer } } };
  }
  const covered = findCovered(goods);
  if (paymentTypeIsBill(paymentType) && covered) {
    const line = {
      id,
      type: billItemTypes[covered.name],
      ...item,
      grossAmount: moneyGrossAmount,
      currencyCode,
      userCreatedBy: { id: rest.createdByRef },
      ...payer,
    };
    const invoicePayer = company ? { companyRef: company.id } : { membershipRef: String(membership?.id) };
    return { paymentType, billItem: addToInvoice(data, organization, invoicePayer, line) };
  }
  if (paymentTypeIsSaved(paymentType)) {
    const method = data.paymentMethods.find((each) => each.id === rest.paymentMethodId);
    if (method?.isDeclined) throw new Refusal(EXCEPTION_PAYMENT_FAILED, 'The bank has declined the card.');
    if (method)
      return {
        paymentType,
        transaction: { money: { ...money, status: 'APPROVED', paymentMethodLabel: method.label } },
      };
  }
  const { companyRef } = rest;
  const owner = { organizationRef: organization.id, ...(companyRef ? { companyRef } : { userRef: rest.createdByRef }) };
  return { paymentType, transaction: openPayment(data, paymentType, money, { ...rest, owner }) };
}

/** Asks a gateway for the money, and waits for the payer to bring it there. */
export function openPayment(
  data: Data,
  paymentType: string,
  money: Omit<NonNullable<Transaction['money']>, 'id' | 'status'> & { id: string },
  { title, owner, onPaid, onFailed }: Pick<GatewayPayment, 'title' | 'owner' | 'onPaid' | 'onFailed'>,
): Transaction {
  const requestId = money.id;
  const url = getPaymentUrlByPaymentMethodType({ locale: 'en' }, requestId, paymentType, ownOrigin);
  if (!url) throw new Refusal(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');

  const transaction: Transaction = { money: { ...money, status: 'PENDING', payment: { requestId, url } } };
  const payment = { title, transaction, endDate: Date.now() + PAYMENT_TIME, paymentType, owner, onPaid, onFailed };
  data.gatewayPayments.set(requestId, payment);
  return transaction;
}

/** What a gateway says of a payment. One that is processing arrives a little later. */
export function endPayment(data: Data, requestId: string, status: 'APPROVED' | 'FAILED' | 'PROCESSING') {
  const payment = data.gatewayPayments.get(requestId);
  if (!payment) return;
  const isByCard = payment.transaction.money?.status !== 'PROCESSING';
  Object.assign(payment.transaction.money ?? {}, { status, payment: undefined });
  if (status === 'PROCESSING') {
    payment.endDate = Date.now() + TRANSFER_TIME;
    return;
  }
  data.gatewayPayments.delete(requestId);
  if (status === 'FAILED') {
    payment.onFailed();
    return;
  }
  if (isByCard) keepCard(data, payment);
  payment.onPaid?.();
}

/** What nobody has paid for in time is taken back. */
export function endLatePayments(data: Data) {
  for (const [requestId, { endDate, transaction }] of data.gatewayPayments)
    if (endDate < Date.now())
      endPayment(data, requestId, transaction.money?.status === 'PROCESSING' ? 'APPROVED' : 'FAILED');
}

/** Whether something that an answer has told of was cancelled since, or came to nothing as nobody paid for it. */
export function isUndone({ deskBookings, eventUsers, roomBookings, transactionsMoney }: Data, answer: unknown) {
  const told = Object.values(readObject(answer)).map(readObject);
  const isTold = (id: string | undefined) => id !== undefined && told.some((each) => each.id === id);
  return (
    [...deskBookings, ...eventUsers, ...roomBookings].some(({ deleteDate, id }) => deleteDate && isTold(id)) ||
    transactionsMoney.some(({ money: { id, status } }) => (status === 'CANCELED' || status === 'FAILED') && isTold(id))
  );
}

/**
 * Ends what somebody is about to buy who leaves for good. A transfer that is on its way comes back once it has arrived,
 * unless it pays an invoice.
 */
export function endPurchases(data: Data, userRef: string) {
  for (const { createdByRef, goods, itemRef: id = '', money, organizationRef } of [...data.transactionsMoney]) {
    const payment = data.gatewayPayments.get(money.id ?? '');
    if (!payment || createdByRef !== userRef) continue;
    if (money.status !== 'PROCESSING') endPayment(data, money.id ?? '', 'FAILED');
    else if (goods && goods !== 'Invoice') {
      payment.onFailed();
      // What was bought has ended, while the payment goes on.
      payment.transaction.money = { ...money, status: 'CANCELED' };
      const transaction = { money };
      const { paymentType } = money;
      const returned = { id, goods, organizationRef, paymentType, transaction, userRef, isTooLate: false };
      Object.assign(payment, { transaction, onPaid: () => refund({ data }, returned), onFailed: () => undefined });
    }
  }
}

interface Cancellation extends Partial<Payment> {
  id: string;
  goods: Goods;
  organizationRef: string;
  userRef: string;
  /** The payment is not given back any more. */
  isTooLate: boolean;
}

/** A booking or a ticket. */
type Cancellable = Data['roomBookings'][number] | Data['deskBookings'][number] | EventUser;

/** Cancels what somebody has; it stays in the histories. Tells what came back for it. */
export function cancel(call: Call, sold: Cancellable, goods: Goods, { isTooLate }: Pick<Cancellation, 'isTooLate'>) {
  const userRef = 'userRefOwner' in sold ? sold.userRefOwner : sold.userRef;
  const returned = refund(call, { ...sold, goods, userRef, isTooLate });
  const { billItem } = sold;
  Object.assign(sold, {
    deleteDate: new Date().toISOString(),
    userDeletedBy: { id: call.viewer.userRef },
    // An invoice that was issued keeps the line, which is made up for on another one.
    ...(billItem && returned.money && { billItem: { ...billItem, billRef: '' } }),
  });
  return returned;
}

/** Gives back what was paid, and tells how much. A payment that still waits at a gateway ends. */
export function refund(asking: Asking, purchase: Cancellation): Refund {
  const { data, viewer } = asking;
  const { goods, id: itemRef, isTooLate, organizationRef, paymentType = '', transaction, billItem, userRef } = purchase;
  const { money, credits, dayPasses } = transaction ?? {};
  const record = (returned: Transaction) =>
    recordPayment(data, {
      organizationRef,
      userRef,
      goods,
      itemRef,
      paymentType,
      createdByRef: viewer?.userRef,
      transaction: returned,
    });
  const waiting = money && data.gatewayPayments.get(money.id ?? '');
  if (waiting && money.status === 'PROCESSING') {
    // Nobody can stop a transfer: what is due back goes back as soon as it has arrived.
    Object.assign(waiting, { onPaid: () => refund(asking, purchase), onFailed: () => undefined });
    return {};
  }
  if (waiting) {
    data.gatewayPayments.delete(money.id ?? '');
    Object.assign(money, { status: 'CANCELED', payment: undefined });
    return {};
  }
  if (isTooLate || paymentType === PAYMENT_TYPE_EXTERNAL) return {};
  const payer = findPayer(data, { organizationRef, userRef, paymentType, transaction });
  // A balance goes with its owner.
  if ((credits || dayPasses) && !payer) return {};
  if (credits) {
    const amount = Math.abs(credits.amount);
    payCredits(payer, organizationRef, 0, credits);
    record({ credits: { ...credits, amount } });
    return { credits: amount };
  }
  if (dayPasses) {
    const amount = Math.abs(dayPasses.amount);
    changeDayPasses(payer, amount);
    record({ dayPasses: { ...dayPasses, amount } });
    return {};
  }
  if (billItem) return refundOnInvoice(data, billItem) ? { money: billItem.grossAmount } : {};
  if (!money || !hasRefunds(data, organizationRef, paymentType)) return {};
  record({ money: { ...money, id: createId(), amount: -money.amount, status: 'APPROVED' } });
  return { money: money.amount };
}
