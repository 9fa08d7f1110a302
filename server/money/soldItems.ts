import { isSameId } from '@/data/comparison/ids';
import type { Goods } from '@/data/records/goods';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { RequestContext } from '../access';
import { serializeCompanyReference } from '../areas/companies/serialize';
import { serializeDeskBooking } from '../areas/deskBookings/serialize';
import { serializeEventUser } from '../areas/eventUsers/serialize';
import { serializeSoldRoomBooking } from '../areas/roomBookings/serialize';
import { serializeUser } from '../people';
import { pickFields } from '../records';

/** A purchased record, under its field name in invoice lines and payment histories. */
export type SoldItem = Partial<
  Pick<TransactionMoney, 'creditOption' | 'deskBooking' | 'eventUser' | 'invoice' | 'order' | 'plan' | 'roomBooking'>
>;

const findItem = <Record extends { id: string | number }>(records: Record[], itemRef: string | undefined) =>
  records.find(({ id }) => isSameId(id, itemRef));

const soldItemSerializersByGoods: Record<Goods, (context: RequestContext, itemRef: string | undefined) => SoldItem> = {
  RoomBooking: (context, itemRef) => {
    const booking = findItem(context.data.roomBookings, itemRef);
    return { roomBooking: booking && serializeSoldRoomBooking(context, booking) };
  },
  DeskBooking: (context, itemRef) => {
    const booking = findItem(context.data.deskBookings, itemRef);
    return { deskBooking: booking && serializeDeskBooking(context, booking) };
  },
  Event: (context, itemRef) => {
    const ticket = findItem(context.data.eventUsers, itemRef);
    return { eventUser: ticket && serializeEventUser(context, ticket) };
  },
  Service: ({ data }, itemRef) => {
    const {
      service: product,
      serviceOption: productOption,
      quantity,
      deleteDate,
    } = findItem(data.orders, itemRef) ?? {};
    return { order: product && { product, productOption, quantity: quantity ?? 1, deleteDate } };
  },
  Credits: (context, itemRef) => {
    const credits = findItem(context.data.transactionsCredits, itemRef);
    return {
      creditOption: credits && {
        amount: credits.amount,
        company: serializeCompanyReference(context, credits.companyRefOwner),
        userOwner: serializeUser(context, credits.userRefOwner),
      },
    };
  },
  Plan: ({ data }, itemRef) => ({ plan: { title: findItem(data.plans, itemRef)?.title } }),
  Invoice: ({ data }, itemRef) => ({ invoice: { title: findItem(data.bills, itemRef)?.title } }),
};

/** Returns the purchased record of a payment or invoice line, if it still exists. */
export const serializeSoldItem = (
  context: RequestContext,
  { goods, itemRef }: { goods?: Goods; itemRef?: string },
): SoldItem => (goods ? soldItemSerializersByGoods[goods](context, itemRef) : {});

/** The fields of purchased records that appear on invoices. */
const snapshotFields = [
  ...['creditOption', 'deskBooking', 'eventUser', 'order', 'roomBooking'],
  ...['desk', 'event', 'product', 'productOption', 'room', 'userOwner', 'organization'],
  ...['amount', 'endDate', 'name', 'quantity', 'seats', 'startDate', 'surname', 'timezoneId', 'title'],
];

/** Returns a snapshot of the purchased record for an issued invoice. */
export const createSoldItemSnapshot = (context: RequestContext, line: { goods?: Goods; itemRef?: string }): SoldItem =>
  JSON.parse(JSON.stringify(serializeSoldItem(context, line), snapshotFields));

/** Returns the snapshot of the purchased record on an issued invoice, with its current cancellation. */
export function serializeSoldItemOfInvoice(
  context: RequestContext,
  line: { goods?: Goods; itemRef?: string },
  snapshot: SoldItem,
): SoldItem {
  const sold: Record<string, unknown> = serializeSoldItem(context, line);
  const present = ([name, record]: [string, object]) => {
    const current = pickFields<Record<string, unknown>>(sold[name], cancellationFields);
    return [name, { ...current, ...record }];
  };
  return Object.fromEntries(Object.entries(snapshot).map(present));
}

/** Fields that show who has cancelled a record, or that are needed to cancel it. */
const cancellationFields = [
  ...['deleteDate', 'membershipRefDeletedBy', 'organizationRef', 'userDeletedBy'],
  ...['id', 'paymentType'],
];
