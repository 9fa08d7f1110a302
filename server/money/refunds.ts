import type { EventUser } from '@/data/records/eventUser';
import type { Goods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import type { RequestContext } from '../access';
import { findEventOfTicket } from '../areas/events/access';
import type { MoneyMovement } from '../areas/transactions/data';
import type { Data } from '../data/data';
import { isUpcoming } from '../history';
import { isCurrent } from '../records';
import { createId } from '../secrets';
import { reduceCharge } from './billedSales';
import { setPaymentStatus } from './gatewayPayments';
import { hasAutomaticRefunds } from './gateways';
import { findPayer, isLinePaid, listChargingLines } from './invoices';
import { changeDayPasses, findBalancePayer, payCredits } from './payers';
import type { Payment } from './payments';
import { recordPayment } from './transactions';

/**
 * Ends what somebody is about to buy who leaves for good, what is about to be bought for a company that is deleted, or
 * what somebody was buying for the company that they leave. A transfer that is on its way comes back once it has arrived,
 * unless it pays an invoice.
 */
export function cancelPendingPurchases(data: Data, buyer: { userRef?: string; companyRef?: string }) {
  for (const purchase of [...data.transactionsMoney]) {
    const { createdByRef, goods, money } = purchase;
    const payment = data.gatewayPayments.get(money.id ?? '');
    const isTheirs =
      (!buyer.userRef || buyer.userRef === createdByRef) &&
      (!buyer.companyRef || isBoughtFor(data, buyer.companyRef, purchase));
    if (!payment || !isTheirs) continue;
    if (money.status !== 'PROCESSING') setPaymentStatus(data, money.id ?? '', 'FAILED');
    else if (goods && goods !== 'Invoice') {
      payment.onFailed();
      // What was bought has ended, while the payment goes on.
      payment.transaction.money = { ...money, status: 'CANCELED' };
      payment.transaction = { money };
      refundPayment(data, purchase);
    }
  }
}

/** Whether something is still to be paid: at a gateway, or with an invoice. */
export const isUnpaid = (data: Data, { billItem, transaction }: Partial<Payment>) =>
  Boolean(transaction?.money?.payment) ||
  listChargingLines(data, billItem?.itemRef).some((line) => !isLinePaid(data, line));

/**
 * Handles a payment provider's confirmation. A payment that was canceled or has expired before its confirmation arrives is
 * refunded, and the payment history shows both.
 */
export function confirmPayment(data: Data, requestId: string, status: 'APPROVED' | 'FAILED' | 'PROCESSING') {
  setPaymentStatus(data, requestId, status);
  const payment = data.transactionsMoney.find(({ money }) => money.id === requestId);
  const isEnded = payment?.money.status === 'CANCELED' || payment?.money.status === 'FAILED';
  if (!payment?.goods || !isEnded || status === 'FAILED') return;
  const { companyRef, createdByRef, goods, itemRef = '', organizationRef, userRef } = payment;
  // A copy, because the purchase still refers to the canceled payment.
  const money = { ...payment.money, status: 'APPROVED' as const };
  payment.money = money;
  recordPayment(data, {
    ...{ companyRef, createdByRef, goods, itemRef, organizationRef, userRef },
    paymentType: money.paymentType ?? '',
    transaction: { money: { ...money, id: createId(), amount: -money.amount } },
    refunded: money,
  });
}

/** Gives back what somebody has paid at a gateway. */
export function refundPayment(data: Data, payment: MoneyMovement) {
  const { createdByRef: userRef = '', goods, itemRef: id = '', money, organizationRef } = payment;
  const { paymentType } = money;
  const purchase = { id, organizationRef, userRef, paymentType, transaction: { money }, isTooLate: false };
  if (goods) refundPurchase({ data }, { ...purchase, goods });
}

/** The credits of a company may be bought by any of its members. Its invoices outlive it. */
const isBoughtFor = (data: Data, companyRef: string, { goods, itemRef, ...payment }: MoneyMovement) =>
  goods !== 'Invoice' &&
  (payment.companyRef === companyRef ||
    data.transactionsCredits.some((credits) => credits.id === itemRef && credits.companyRef === companyRef));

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

const getOwnerRef = (sold: Cancellable) => ('userRefOwner' in sold ? sold.userRefOwner : sold.userRef);

/** Whether somebody's balance or invoice has paid for what is still to come. Cancelled, it comes back there. */
export function hasPaidForUpcoming(asking: RequestContext, membership: Membership): boolean {
  const { bills, deskBookings, eventUsers, roomBookings } = asking.data;
  const isPaidByThem = (sold: Cancellable) => {
    const { billItem, transaction: { credits, dayPasses } = {} } = sold;
    const bill = bills.find(({ id }) => id === billItem?.billRef);
    if (bill) return findPayer(asking.data, bill) === membership;
    const payment = { paymentType: '', ...sold, userRef: getOwnerRef(sold) };
    return Boolean(credits || dayPasses) && findBalancePayer(asking.data, payment) === membership;
  };
  return [
    ...roomBookings.filter(({ dateStart }) => isUpcoming(dateStart)),
    ...deskBookings.filter(({ startDate }) => isUpcoming(startDate)),
    ...eventUsers.filter((ticket) => isUpcoming(findEventOfTicket(asking, ticket).startDate)),
  ].some((sold) => isCurrent(sold) && isPaidByThem(sold));
}

/** Cancels what somebody has; it stays in the histories. Tells what came back for it. */
export function cancelAndRefund(
  asking: RequestContext,
  sold: Cancellable,
  goods: Goods,
  { isTooLate }: Pick<Cancellation, 'isTooLate'>,
) {
  Object.assign(sold, {
    deleteDate: new Date().toISOString(),
    userDeletedBy: asking.viewer && { id: asking.viewer.userRef },
  });
  return refundPurchase(asking, { ...sold, goods, userRef: getOwnerRef(sold), isTooLate });
}

/** Gives back what was paid, and tells how much. A payment that still waits at a gateway ends. */
export function refundPurchase(asking: RequestContext, purchase: Cancellation): Refund {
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
      refunded: returned.money && money,
    });
  const waiting = money && data.gatewayPayments.get(money.id ?? '');
  if (waiting && money.status === 'PROCESSING') {
    // Nobody can stop a transfer: what is due back goes back as soon as it has arrived.
    Object.assign(waiting, { onPaid: () => refundPurchase(asking, purchase), onFailed: () => undefined });
    return {};
  }
  if (waiting) {
    data.gatewayPayments.delete(money.id ?? '');
    Object.assign(money, { status: 'CANCELED', payment: undefined });
    return {};
  }
  if (isTooLate) return {};
  // A balance goes with its owner.
  const payer = findBalancePayer(data, { organizationRef, userRef, paymentType, transaction });
  const giveBack: Record<PaymentKind, () => Refund> = {
    free: () => ({}),
    credits: () => {
      if (!credits || !payer) return {};
      const amount = Math.abs(credits.amount);
      payCredits(payer, organizationRef, 0, credits);
      record({ credits: { ...credits, amount } });
      return { credits: amount };
    },
    dayPasses: () => {
      if (!dayPasses || !payer) return {};
      const amount = Math.abs(dayPasses.amount);
      changeDayPasses(payer, amount);
      record({ dayPasses: { ...dayPasses, amount } });
      return { dayPasses: amount };
    },
    invoices: () => (billItem ? reduceCharge(data, billItem.itemRef) : {}),
    externalPayment: () => ({}),
    paymentGateway: () => {
      if (!money || !hasAutomaticRefunds(data, { organizationRef, paymentType })) return {};
      record({ money: { ...money, id: createId(), amount: -money.amount, status: 'APPROVED' } });
      return { money: money.amount };
    },
  };
  return giveBack[getPaymentKind(paymentType)]();
}
