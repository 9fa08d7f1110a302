import { isSameId } from '@/data/helpers/ids';
import type { Goods } from '@/data/records/goods';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { Asking } from '../../access';
import { ownOrigin } from '../../ownOrigin';
import { presentPerson, presentUser } from '../../people';
import { presentDeskBooking } from '../deskBookings/present';
import { presentEventUser } from '../eventUsers/present';
import { presentPaidRoomBooking } from '../roomBookings/present';
import type { CreditsMovement, DayPassesMovement, MoneyMovement, Movement } from './data';

export const presentCredits = (asking: Asking, movement: CreditsMovement): TransactionCredits => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
  creditOptionRef: movement.creditOptionRef,
  // The others of a company read that credits were bought, but not with whose card.
  transaction: movement.createdByRef === asking.viewer?.userRef ? movement.transaction : undefined,
  status: movement.transaction?.money?.status,
});

export const presentDayPasses = (asking: Asking, movement: DayPassesMovement): TransactionDayPasses => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
});

export function presentMoney(asking: Asking, movement: MoneyMovement): TransactionMoney {
  const { id, money, refund, errorDescription } = movement;
  return {
    ...presentMovement(asking, movement),
    ...describeMoney(movement),
    refund,
    errorDescription,
    receiptPdfUrl: money.status === 'APPROVED' ? `${ownOrigin}/api/transactions/v1.2/money/${id}/receipt` : undefined,
  };
}

/** What histories and reports tell of the money itself. */
export const describeMoney = ({ money, type }: MoneyMovement) => ({
  type,
  amount: money.amount,
  currency: money.currencyCode,
  status: money.status,
  paymentMethodLabel: money.paymentMethodLabel,
  // "PAYMENT_TYPE_STRIPE_CARD" is "STRIPE_PAYMENT_TYPE" here.
  paymentType: (money.paymentType ?? '').replace(/^PAYMENT_TYPE_(.+?)(_CARD)?$/, '$1_PAYMENT_TYPE'),
});

function presentMovement(asking: Asking, movement: Movement) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef, goods, itemRef } = movement;
  const owner = asking.data.memberships.find(
    (membership) => membership.userRef === userRef && membership.organizationRef === organizationRef,
  );
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: presentUser(asking, createdByRef),
    membershipRefCreatedBy: presentPerson(asking, organizationRef, createdByRef)?.membershipRef,
    ...(goods && presentItem[goods](asking, itemRef)),
  };
}

type Item = Partial<
  Pick<TransactionMoney, 'creditOption' | 'deskBooking' | 'eventUser' | 'invoice' | 'order' | 'plan' | 'roomBooking'>
>;

const find = <Record extends { id: string | number }>(records: Record[], itemRef: string | undefined) =>
  records.find(({ id }) => isSameId(id, itemRef));

/** What was bought, as far as it is still there. */
const presentItem: Record<Goods, (asking: Asking, itemRef: string | undefined) => Item> = {
  RoomBooking: (asking, itemRef) => {
    const booking = find(asking.data.roomBookings, itemRef);
    return { roomBooking: booking && presentPaidRoomBooking(asking, booking) };
  },
  DeskBooking: (asking, itemRef) => {
    const booking = find(asking.data.deskBookings, itemRef);
    return { deskBooking: booking && presentDeskBooking(asking, booking) };
  },
  Event: (asking, itemRef) => {
    const ticket = find(asking.data.eventUsers, itemRef);
    return { eventUser: ticket && presentEventUser(asking, ticket) };
  },
  Service: ({ data }, itemRef) => {
    const { service: product, serviceOption: productOption, quantity, deleteDate } = find(data.orders, itemRef) ?? {};
    return { order: product && { product, productOption, quantity: quantity ?? 1, deleteDate } };
  },
  Credits: ({ data }, itemRef) => {
    const credits = find(data.transactionsCredits, itemRef);
    return { creditOption: credits && { amount: credits.amount } };
  },
  Plan: ({ data }, itemRef) => ({ plan: { title: find(data.plans, itemRef)?.title } }),
  Invoice: ({ data }, itemRef) => ({ invoice: { title: find(data.bills, itemRef)?.title } }),
};
