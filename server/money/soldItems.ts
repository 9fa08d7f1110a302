import { isSameId } from '@/data/comparison/ids';
import type { Goods } from '@/data/records/goods';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { RequestContext } from '../access';
import { presentCompanyReference } from '../areas/companies/present';
import { presentDeskBooking } from '../areas/deskBookings/present';
import { presentEventUser } from '../areas/eventUsers/present';
import { presentPaidRoomBooking } from '../areas/roomBookings/present';
import { presentUser } from '../people';
import { pickFields } from '../records';

/** A purchased record, under its field name in invoice lines and payment histories. */
export type SoldItem = Partial<
  Pick<TransactionMoney, 'creditOption' | 'deskBooking' | 'eventUser' | 'invoice' | 'order' | 'plan' | 'roomBooking'>
>;

const findItem = <Record extends { id: string | number }>(records: Record[], itemRef: string | undefined) =>
  records.find(({ id }) => isSameId(id, itemRef));

const presentItemByGoods: Record<Goods, (asking: RequestContext, itemRef: string | undefined) => SoldItem> = {
  RoomBooking: (asking, itemRef) => {
    const booking = findItem(asking.data.roomBookings, itemRef);
    return { roomBooking: booking && presentPaidRoomBooking(asking, booking) };
  },
  DeskBooking: (asking, itemRef) => {
    const booking = findItem(asking.data.deskBookings, itemRef);
    return { deskBooking: booking && presentDeskBooking(asking, booking) };
  },
  Event: (asking, itemRef) => {
    const ticket = findItem(asking.data.eventUsers, itemRef);
    return { eventUser: ticket && presentEventUser(asking, ticket) };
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
  Credits: (asking, itemRef) => {
    const credits = findItem(asking.data.transactionsCredits, itemRef);
    return {
      creditOption: credits && {
        amount: credits.amount,
        company: presentCompanyReference(asking, credits.companyRefOwner),
        userOwner: presentUser(asking, credits.userRefOwner),
      },
    };
  },
  Plan: ({ data }, itemRef) => ({ plan: { title: findItem(data.plans, itemRef)?.title } }),
  Invoice: ({ data }, itemRef) => ({ invoice: { title: findItem(data.bills, itemRef)?.title } }),
};

/** Returns the purchased record of a payment or invoice line, if it still exists. */
export const presentSoldItem = (
  asking: RequestContext,
  { goods, itemRef }: { goods?: Goods; itemRef?: string },
): SoldItem => (goods ? presentItemByGoods[goods](asking, itemRef) : {});

/** The fields of purchased records that appear on invoices. */
const invoiceFields = [
  ...['creditOption', 'deskBooking', 'eventUser', 'order', 'roomBooking'],
  ...['desk', 'event', 'product', 'productOption', 'room', 'userOwner', 'organization'],
  ...['amount', 'endDate', 'name', 'quantity', 'seats', 'startDate', 'surname', 'timezoneId', 'title'],
];

/** Returns a snapshot of the purchased record for an issued invoice. */
export const createSoldItemTexts = (asking: RequestContext, line: { goods?: Goods; itemRef?: string }): SoldItem =>
  JSON.parse(JSON.stringify(presentSoldItem(asking, line), invoiceFields));

/** Returns the snapshot of the purchased record on an issued invoice, with its current cancellation. */
export function presentSoldItemOfInvoice(
  asking: RequestContext,
  line: { goods?: Goods; itemRef?: string },
  snapshot: SoldItem,
): SoldItem {
  const sold: Record<string, unknown> = presentSoldItem(asking, line);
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
