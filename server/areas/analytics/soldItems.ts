import { defineMessages } from 'react-intl';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_PLAN,
  BILL_ITEM_TYPE_PLAN_ADDON,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItem,
} from '@/data/records/billItem';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { Report } from './report';

type SoldItem = Partial<
  Pick<TransactionMoney, 'creditOption' | 'deskBooking' | 'eventUser' | 'invoice' | 'order' | 'plan' | 'roomBooking'>
>;

/** Finds what was sold by its id, with the names that the texts about it tell. */
export function createItemFinder({ data, findUser }: Pick<Report, 'data' | 'findUser'>) {
  const items = new Map<string, SoldItem>();
  const add = ({ id }: { id: string }, item: SoldItem) => items.set(id, item);
  const [rooms, desks, events] = [data.rooms, data.desks, data.events].map(
    (records) => new Map(records.map(({ id, title }) => [id, { title }])),
  );
  for (const booking of data.roomBookings)
    add(booking, { roomBooking: { room: rooms?.get(booking.roomRef), userOwner: findUser(booking.userRefOwner) } });
  for (const booking of data.deskBookings) {
    const { deskRef, seats, userRefOwner } = booking;
    add(booking, { deskBooking: { desk: desks?.get(deskRef), seats, userOwner: findUser(userRefOwner) } });
  }
  for (const ticket of data.eventUsers)
    add(ticket, { eventUser: { event: events?.get(ticket.eventRef), userOwner: findUser(ticket.userRef) } });
  for (const order of data.orders) {
    const { quantity = 1, service: product, serviceOption: productOption } = order;
    add(order, { order: { product, productOption, quantity } });
  }
  for (const { id, amount, creditOptionRef } of data.transactionsCredits)
    if (creditOptionRef) add({ id }, { creditOption: { amount } });
  for (const plan of data.plans) add(plan, { plan: { title: plan.title } });
  for (const invoice of data.bills) add(invoice, { invoice: { title: invoice.title } });
  return (id: string | undefined) => items.get(id ?? '');
}

const { custom, ...kinds } = defineMessages({
  custom: { defaultMessage: 'Custom' },
  [BILL_ITEM_TYPE_CREDITS]: { defaultMessage: 'Credit Packages' },
  [BILL_ITEM_TYPE_DESK_BOOKING]: { defaultMessage: 'Desks' },
  [BILL_ITEM_TYPE_EVENT_USER]: { defaultMessage: 'Events' },
  [BILL_ITEM_TYPE_PLAN]: { defaultMessage: 'Plan' },
  [BILL_ITEM_TYPE_PLAN_ADDON]: { defaultMessage: 'Plan' },
  [BILL_ITEM_TYPE_ROOM_BOOKING]: { defaultMessage: 'Rooms' },
  [BILL_ITEM_TYPE_SERVICE_APPLICATION]: { defaultMessage: 'Shop' },
});

/** What a line of an invoice was bought from. */
export const getLineKind = ({ type = '' }: BillItem) =>
  Object.hasOwn(kinds, type) ? kinds[type as keyof typeof kinds] : custom;
