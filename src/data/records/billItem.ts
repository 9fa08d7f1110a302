import type { DeskBooking } from './deskBooking';
import type { EventUser } from './eventUser';
import type { Product, ProductOption } from './product';
import type { RoomBooking } from './roomBooking';
import type { PayerCompany } from './transaction';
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

/** An invoice line. Of the fields for purchased items, only the one that matches `type` is set. */
export interface BillItem {
  id: string;
  billRef: string;
  organizationRef?: string;
  /** A `BillItemType`, or a newer type that this version of the app doesn't support. */
  type?: string;
  /** The next three fields are for custom lines only. */
  description?: string;
  amount?: number;
  quantity?: number;
  /** In percent. */
  taxRate?: number;
  taxIsInclusive?: boolean;
  taxAmount?: number;
  /** Total including tax. */
  grossAmount: number;
  currencyCode: string;
  altCurrencyCode?: string;
  altGrossAmount?: number;
  altTaxAmount?: number;
  /** Price per unit. Also set for lines that are not custom. */
  unitAmount?: number;
  /** Title of the invoice that this line corrects. */
  correctedBillTitle?: string;
  /** Total on the replaced invoice, if it was different. */
  formerAmount?: number;
  createDate?: string;
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
  company?: PayerCompany;
  custom?: { title: string; unitAmount: number; quantity: number };
  /** `userOwner` is set if a company has paid for the credits of a member. */
  creditOption?: {
    amount: number;
    userOwner?: User;
    /** Set if a member has paid for the company's credits. */
    company?: { title: string };
  };
  deskBooking?: Partial<DeskBooking>;
  eventUser?: Partial<EventUser>;
  /** Its times have the field names of a desk booking. */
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

/** An item that the server will add when the invoice is issued. */
export type UpcomingBillItem = Omit<BillItem, 'id' | 'billRef'>;

interface BilledPeriod {
  subscriptionRef?: string | null;
  title?: string;
  startDate?: string;
  endDate?: string;
}
