import { defineMessages, type MessageDescriptor } from 'react-intl';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_CUSTOM,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_PLAN,
  BILL_ITEM_TYPE_PLAN_ADDON,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItem,
  type BillItemType,
} from '@/data/records/billItem';
import type { Goods } from '@/data/records/goods';
import type { SoldItem } from '../../money/soldItems';
import type { Report } from './reportHelpers';

/** Records with a title, by id. */
type TitledRecordsById = Map<string, { title: string }>;

/** Lists everything that was sold, with the names that descriptions of sales contain. */
const soldItemGettersByGoods: Record<
  Goods,
  (report: Pick<Report, 'data' | 'findUser'>, titles: TitledRecordsById) => { id: string; item: SoldItem }[]
> = {
  RoomBooking: ({ data, findUser }, titles) =>
    data.roomBookings.map(({ id, deleteDate, roomRef, userRefOwner }) => ({
      id,
      item: { roomBooking: { deleteDate, room: titles.get(roomRef), userOwner: findUser(userRefOwner) } },
    })),
  DeskBooking: ({ data, findUser }, titles) =>
    data.deskBookings.map(({ id, deskRef, seats, userRefOwner }) => ({
      id,
      item: { deskBooking: { desk: titles.get(deskRef), seats, userOwner: findUser(userRefOwner) } },
    })),
  Event: ({ data, findUser }, titles) =>
    data.eventUsers.map(({ id, eventRef, userRef }) => ({
      id,
      item: { eventUser: { event: titles.get(eventRef), userOwner: findUser(userRef) } },
    })),
  Service: ({ data }) =>
    data.orders.map(({ id, quantity = 1, service: product, serviceOption: productOption }) => ({
      id,
      item: { order: { product, productOption, quantity } },
    })),
  Credits: ({ data, findUser }, titles) =>
    data.transactionsCredits.map(({ id, amount, companyRefOwner, userRefOwner }) => ({
      id,
      item: {
        creditOption: { amount, company: titles.get(companyRefOwner ?? ''), userOwner: findUser(userRefOwner) },
      },
    })),
  Plan: ({ data }) => data.plans.map(({ id, title }) => ({ id, item: { plan: { title } } })),
  Invoice: ({ data }) => data.bills.map(({ id, title }) => ({ id, item: { invoice: { title } } })),
};

/** Returns a function that finds a sold item by id. Uses a map, because reports can have very many rows. */
export function createItemFinder(report: Pick<Report, 'data' | 'findUser'>) {
  const { companies, desks, events, rooms } = report.data;
  const titles: TitledRecordsById = new Map(
    [...companies, ...desks, ...events, ...rooms].map(({ id, title }) => [id, { title }]),
  );
  const items = new Map(
    Object.values(soldItemGettersByGoods).flatMap((list) => list(report, titles).map(({ id, item }) => [id, item])),
  );
  return (id: string | undefined) => items.get(id ?? '');
}

const soldItemKindLabels: Record<BillItemType, MessageDescriptor> = defineMessages({
  [BILL_ITEM_TYPE_CREDITS]: { defaultMessage: 'Credit Packages' },
  [BILL_ITEM_TYPE_CUSTOM]: { defaultMessage: 'Custom' },
  [BILL_ITEM_TYPE_DESK_BOOKING]: { defaultMessage: 'Desks' },
  [BILL_ITEM_TYPE_EVENT_USER]: { defaultMessage: 'Events' },
  [BILL_ITEM_TYPE_PLAN]: { defaultMessage: 'Plan' },
  [BILL_ITEM_TYPE_PLAN_ADDON]: { defaultMessage: 'Plan' },
  [BILL_ITEM_TYPE_ROOM_BOOKING]: { defaultMessage: 'Rooms' },
  [BILL_ITEM_TYPE_SERVICE_APPLICATION]: { defaultMessage: 'Shop' },
});

/** Returns the label for the kind of item that an invoice line charges. */
export const getLineKindLabel = ({ type }: BillItem) =>
  soldItemKindLabels[type as BillItemType] ?? soldItemKindLabels[BILL_ITEM_TYPE_CUSTOM];
