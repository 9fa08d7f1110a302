import type { DeskBooking } from './deskBooking';
import type { EventUser } from './eventUser';
import type { Product, ProductOption } from './product';
import type { RoomBooking } from './roomBooking';
import type { PayingCompany } from './transaction';
import type { User } from './user';

export const BILL_ITEM_TYPE_CREDITS = 'BILL_ITEM_TYPE_CREDITS';
export const BILL_ITEM_TYPE_CUSTOM = 'BILL_ITEM_TYPE_CUSTOM';
export const BILL_ITEM_TYPE_DESK_BOOKING = 'BILL_ITEM_TYPE_DESK_BOOKING';
export const BILL_ITEM_TYPE_EVENT_USER = 'BILL_ITEM_TYPE_EVENT_USER';
export const BILL_ITEM_TYPE_PLAN = 'BILL_ITEM_TYPE_PLAN';
export const BILL_ITEM_TYPE_PLAN_ADDON = 'BILL_ITEM_TYPE_PLAN_ADDON';
export const BILL_ITEM_TYPE_ROOM_BOOKING = 'BOOKING_PAYMENT_INVOICE';
export const BILL_ITEM_TYPE_SERVICE_APPLICATION = 'BILL_ITEM_TYPE_SERVICE_APPLICATION';

export type BillItemType =
  | typeof BILL_ITEM_TYPE_CREDITS
  | typeof BILL_ITEM_TYPE_CUSTOM
  | typeof BILL_ITEM_TYPE_DESK_BOOKING
  | typeof BILL_ITEM_TYPE_EVENT_USER
  | typeof BILL_ITEM_TYPE_PLAN
  | typeof BILL_ITEM_TYPE_PLAN_ADDON
  | typeof BILL_ITEM_TYPE_ROOM_BOOKING
  | typeof BILL_ITEM_TYPE_SERVICE_APPLICATION;

/** One line of an invoice. Of the records that it can bill, only the one that its type names is there. */
export interface BillItem {
  id: string;
  billRef: string;
  organizationRef?: string;
  /** A `BillItemType`, or one that this version of the app doesn't know. */
  type?: string;
  /** These three are what a custom line was written with. */
  description?: string;
  amount?: number;
  quantity?: number;
  /** In percent. */
  taxRate?: number;
  taxIsInclusive?: boolean;
  taxAmount?: number;
  /** The line's total, tax included. */
  grossAmount: number;
  currencyCode: string;
  altCurrencyCode?: string;
  altGrossAmount?: number;
  altTaxAmount?: number;
  /** What each piece of it costs, also where it isn't custom. */
  unitAmount?: number;
  /** The invoice with the line that this one makes up for. */
  correctedBillTitle?: string;
  /** What its total was on the invoice whose place this one took, if that was another. */
  formerAmount?: number;
  createDate?: string;
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
  company?: PayingCompany;
  custom?: { title: string; unitAmount: number; quantity: number };
  /** With whose credits they are where a company has paid for somebody's own. */
  creditOption?: {
    amount: number;
    userOwner?: User;
    /** The company whose credits they are where one of its people has paid for them. */
    company?: { title: string };
  };
  deskBooking?: Partial<DeskBooking>;
  eventUser?: Partial<EventUser>;
  /** Here a room booking names its times as a desk booking does. */
  roomBooking?: Partial<RoomBooking> & { startDate?: string; endDate?: string };
  order?: {
    product?: Partial<Product>;
    productOption?: Partial<ProductOption>;
    quantity: number;
    deleteDate?: string | null;
  };
  plan?: BilledPeriod;
  planAddon?: BilledPeriod;
}

/** A line that the server will add to an invoice when it is issued. */
export type BillItemUpcoming = Omit<BillItem, 'id' | 'billRef'>;

interface BilledPeriod {
  title?: string;
  startDate?: string;
  endDate?: string;
}
