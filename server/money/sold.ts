import { isSameId } from '@/data/helpers/ids';
import type { Goods } from '@/data/records/goods';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { Asking } from '../access';
import { pickCompany } from '../areas/companies/present';
import { presentDeskBooking } from '../areas/deskBookings/present';
import { presentEventUser } from '../areas/eventUsers/present';
import { presentPaidRoomBooking } from '../areas/roomBookings/present';
import { presentUser } from '../people';
import { pickFields } from '../records';

/** What was sold, under the name that lines of invoices and the histories have for it. */
export type SoldItem = Partial<
  Pick<TransactionMoney, 'creditOption' | 'deskBooking' | 'eventUser' | 'invoice' | 'order' | 'plan' | 'roomBooking'>
>;

const find = <Record extends { id: string | number }>(records: Record[], itemRef: string | undefined) =>
  records.find(({ id }) => isSameId(id, itemRef));

const present: Record<Goods, (asking: Asking, itemRef: string | undefined) => SoldItem> = {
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
  Credits: (asking, itemRef) => {
    const credits = find(asking.data.transactionsCredits, itemRef);
    return {
      creditOption: credits && {
        amount: credits.amount,
        company: pickCompany(asking, credits.companyRefOwner),
        userOwner: presentUser(asking, credits.userRefOwner),
      },
    };
  },
  Plan: ({ data }, itemRef) => ({ plan: { title: find(data.plans, itemRef)?.title } }),
  Invoice: ({ data }, itemRef) => ({ invoice: { title: find(data.bills, itemRef)?.title } }),
};

/** What a payment or a line of an invoice was for, as far as it is still there. */
export const presentSold = (asking: Asking, { goods, itemRef }: { goods?: Goods; itemRef?: string }): SoldItem =>
  goods ? present[goods](asking, itemRef) : {};

/** Of the records that were sold, what invoices say. */
const wordedFields = [
  ...['creditOption', 'deskBooking', 'eventUser', 'order', 'roomBooking'],
  ...['desk', 'event', 'product', 'productOption', 'room', 'userOwner', 'organization'],
  ...['amount', 'endDate', 'name', 'quantity', 'seats', 'startDate', 'surname', 'timezoneId', 'title'],
];

/** What was sold, for an invoice to keep. */
export const wordSold = (asking: Asking, line: { goods?: Goods; itemRef?: string }): SoldItem =>
  JSON.parse(JSON.stringify(presentSold(asking, line), wordedFields));

/** What was sold as an issued invoice words it, and who has cancelled it since. */
export function presentWorded(asking: Asking, line: { goods?: Goods; itemRef?: string }, worded: SoldItem): SoldItem {
  const sold: Record<string, unknown> = presentSold(asking, line);
  const present = ([name, record]: [string, object]) => {
    const current = pickFields<Record<string, unknown>>(sold[name], cancellationFields);
    return [name, { ...current, ...record }];
  };
  return Object.fromEntries(Object.entries(worded).map(present));
}

/** Who has cancelled it, or what it takes to do that. */
const cancellationFields = [
  ...['deleteDate', 'membershipRefDeletedBy', 'organizationRef', 'userDeletedBy'],
  ...['id', 'paymentType'],
];
