import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import type { EventUser } from '@/data/records/eventUser';
import type { Goods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import type { RequestContext } from '../access';
import { findEventOfTicket } from '../areas/events/access';
import type { StoredMoneyTransaction } from '../areas/transactions/data';
import type { Data } from '../data/data';
import { isUpcoming } from '../history';
import { isNotDeleted } from '../records';
import { createId } from '../secrets';
import { decreaseChargeOfSale } from './billedSales';
import { setPaymentStatus } from './gatewayPayments';
import { hasAutomaticRefunds } from './gateways';
import { findPayer, isLinePaid, listChargedLines } from './invoices';
import { addDayPasses, chargeCredits, findBalanceOwner } from './payers';
import type { Payment } from './payments';
import { recordPayment } from './transactions';

/**
 * Cancels pending purchases of a user who deletes their account, for a company that is deleted, or by a member for the
 * company that they leave. Bank transfers can't be stopped: they are refunded once they arrive, unless they pay an
 * invoice.
 */
export function cancelPendingPurchases(data: Data, buyer: { userRef?: string; companyRef?: string }) {
  for (const purchase of [...data.transactionsMoney]) {
    const { createdByRef, goods, money } = purchase;
    const payment = data.gatewayPayments.get(money.id ?? '');
    const isTheirs =
      (!buyer.userRef || buyer.userRef === createdByRef) &&
      (!buyer.companyRef || isBoughtForCompany(data, buyer.companyRef, purchase));
    if (!payment || !isTheirs) continue;
    if (money.status !== 'PROCESSING') setPaymentStatus(data, money.id ?? '', 'FAILED');
    else if (goods && goods !== 'Invoice') {
      payment.onFailed();
      // The purchase is cancelled, but its payment continues.
      payment.transaction.money = { ...money, status: 'CANCELED' };
      payment.transaction = { money };
      refundPayment(data, purchase);
    }
  }
}

/** Whether something still has to be paid, at a gateway or by invoice. */
export const isUnpaid = (data: Data, { billItem, transaction }: Partial<Payment>) =>
  Boolean(transaction?.money?.payment) ||
  listChargedLines(data, billItem?.itemRef).some((line) => !isLinePaid(data, line));

/**
 * Handles a payment provider's confirmation. If the payment was cancelled or has expired in the meantime, it is
 * refunded, and the payment history shows both.
 */
export function handlePaymentOutcome(data: Data, requestId: string, status: 'APPROVED' | 'FAILED' | 'PROCESSING') {
  setPaymentStatus(data, requestId, status);
  const payment = data.transactionsMoney.find(({ money }) => money.id === requestId);
  const isEnded = payment?.money.status === 'CANCELED' || payment?.money.status === 'FAILED';
  if (!payment?.goods || !isEnded || status === 'FAILED') return;
  const { companyRef, createdByRef, goods, itemRef = '', organizationRef, userRef } = payment;
  // A copy, because the purchase still refers to the cancelled payment.
  const money = { ...payment.money, status: 'APPROVED' as const };
  payment.money = money;
  recordPayment(data, {
    ...{ companyRef, createdByRef, goods, itemRef, organizationRef, userRef },
    paymentType: money.paymentType ?? '',
    transaction: { money: { ...money, id: createId(), amount: -money.amount } },
    refunded: money,
  });
}

/** Refunds a payment at a gateway, or a part of it. */
export function refundPayment(data: Data, payment: StoredMoneyTransaction, refundedPart = 1) {
  const { createdByRef: userRef = '', goods, itemRef: id = '', money, organizationRef } = payment;
  const { paymentType } = money;
  const purchase = {
    id,
    organizationRef,
    userRef,
    paymentType,
    transaction: { money },
    isTooLate: false,
    refundedPart,
  };
  if (goods) refundPurchase({ data }, { ...purchase, goods });
}

/**
 * Whether a payment is for the company. Includes credits that a member buys for it, but no invoices, which remain
 * payable after the company was deleted.
 */
const isBoughtForCompany = (data: Data, companyRef: string, { goods, itemRef, ...payment }: StoredMoneyTransaction) =>
  goods !== 'Invoice' &&
  (payment.companyRef === companyRef ||
    data.transactionsCredits.some((credits) => credits.id === itemRef && credits.companyRef === companyRef));

interface Cancellation extends Partial<Payment> {
  id: string;
  goods: Goods;
  organizationRef: string;
  userRef: string;
  /** Whether it is too late for a refund. */
  isTooLate: boolean;
  /** Part of a payment at a gateway that is refunded. By default, everything. */
  refundedPart?: number;
}

type Cancellable = Data['roomBookings'][number] | Data['deskBookings'][number] | EventUser;

const getOwnerRef = (sold: Cancellable) => ('userRefOwner' in sold ? sold.userRefOwner : sold.userRef);

/**
 * Whether the member has paid for an upcoming booking or ticket by credits, day passes or invoice. They would get a
 * refund if it was cancelled.
 */
export function hasPaidUpcomingBookings(context: RequestContext, membership: Membership): boolean {
  const { bills, deskBookings, eventUsers, roomBookings } = context.data;
  const isPaidByThem = (sold: Cancellable) => {
    const { billItem, transaction: { credits, dayPasses } = {} } = sold;
    const bill = bills.find(({ id }) => id === billItem?.billRef);
    if (bill) return findPayer(context.data, bill) === membership;
    const payment = { paymentType: '', ...sold, userRef: getOwnerRef(sold) };
    return Boolean(credits || dayPasses) && findBalanceOwner(context.data, payment) === membership;
  };
  return [
    ...roomBookings.filter(({ dateStart }) => isUpcoming(dateStart)),
    ...deskBookings.filter(({ startDate }) => isUpcoming(startDate)),
    ...eventUsers.filter((ticket) => isUpcoming(findEventOfTicket(context, ticket).startDate)),
  ].some((sold) => isNotDeleted(sold) && isPaidByThem(sold));
}

/** Cancels a booking or ticket, which stays in the histories. Returns the refund. */
export function cancelAndRefund(
  context: RequestContext,
  sold: Cancellable,
  goods: Goods,
  { isTooLate }: Pick<Cancellation, 'isTooLate'>,
) {
  Object.assign(sold, {
    deleteDate: new Date().toISOString(),
    userDeletedBy: context.viewer && { id: context.viewer.userRef },
  });
  return refundPurchase(context, { ...sold, goods, userRef: getOwnerRef(sold), isTooLate });
}

/**
 * Refunds a purchase. Returns the refunded amounts. If its payment at a gateway is still pending, that is cancelled.
 */
export function refundPurchase(context: RequestContext, purchase: Cancellation): Refund {
  const { data, viewer } = context;
  const { goods, id: itemRef, isTooLate, organizationRef, paymentType = '', transaction, billItem, userRef } = purchase;
  const { refundedPart = 1 } = purchase;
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
      refunded: returned.money && money,
    });
  const waiting = money && data.gatewayPayments.get(money.id ?? '');
  if (waiting && money.status === 'PROCESSING') {
    // Bank transfers can't be stopped, so refund them when they arrive.
    Object.assign(waiting, { onPaid: () => refundPurchase(context, purchase), onFailed: () => undefined });
    return {};
  }
  if (waiting) {
    data.gatewayPayments.delete(money.id ?? '');
    Object.assign(money, { status: 'CANCELED', payment: undefined });
    return {};
  }
  if (isTooLate) return {};
  // Refund the owner of the balance, even if the user has left the company or location.
  const payer = findBalanceOwner(data, { organizationRef, userRef, paymentType, transaction });
  const giveBack: Record<PaymentKind, () => Refund> = {
    free: () => ({}),
    credits: () => {
      if (!credits || !payer) return {};
      const amount = Math.abs(credits.amount);
      chargeCredits(payer, organizationRef, 0, credits);
      record({ credits: { ...credits, amount } });
      return { credits: amount };
    },
    dayPasses: () => {
      if (!dayPasses || !payer) return {};
      const amount = Math.abs(dayPasses.amount);
      addDayPasses(payer, amount);
      record({ dayPasses: { ...dayPasses, amount } });
      return { dayPasses: amount };
    },
    invoices: () => (billItem ? decreaseChargeOfSale(data, billItem.itemRef) : {}),
    externalPayment: () => ({}),
    paymentGateway: () => {
      if (!money || !hasAutomaticRefunds(data, { organizationRef, paymentType })) return {};
      const amount = getPriceRoundedToCurrencyFraction(money.amount * refundedPart, money.currencyCode);
      if (amount) record({ money: { ...money, id: createId(), amount: -amount, status: 'APPROVED' } });
      return { money: amount };
    },
  };
  return giveBack[getPaymentKind(paymentType)]();
}
