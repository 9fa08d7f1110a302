import type { BillItem, UpcomingBillItem } from './billItem';
import type { Transaction } from './transaction';

/** The other invoice of a correction. */
interface BillCorrection {
  bill: Omit<Bill, 'corrected' | 'corrections'>;
  /** Items that are no longer charged, if one invoice has replaced the other. */
  changes: BillItem[];
}

/** An invoice to a company or member. A draft if `finalizeDate` is missing. */
export interface Bill {
  id: string;
  title: string;
  organizationRef: string;
  companyRef?: string | null;
  membershipRef?: string | null;
  /** Name of the payer when the invoice was issued. */
  payerName?: string;
  /** The invoice that this one corrects, because an item was cancelled. */
  corrected?: BillCorrection;
  /** Invoices that correct this one: either a replacement or refunds. */
  corrections?: BillCorrection[];
  /** Whether the signed-in user is responsible for the invoice, also as a former manager of a deleted company. */
  isOwn?: boolean;
  createDate?: string;
  currencyCode: string;
  amount: number;
  amountWithUpcomingItems: number;
  upcomingItems: UpcomingBillItem[];
  /** Set if the invoice is issued in an additional currency of the location. */
  altCurrencyCode?: string;
  altAmount?: number;
  finalizeDate?: string | null;
  voidDate?: string | null;
  endDate?: string | null;
  timezoneId?: string;
  /** Whether this is the draft that collects the charges of the current period. */
  isActive?: boolean;
  isPrepaid?: boolean;
  isAutoFinalizeEnabled?: boolean;
  /** False if nobody receives the invoice: a company may have neither a manager nor an email address. */
  hasRecipients?: boolean;
  isAutoChargeAvailable?: boolean;
  autoChargeFailed?: boolean;
  paymentMethod?: { mask?: string; label?: string };
  paymentType?: string;
  transaction?: Transaction;
  pdfUrl?: string;
}
