import type { BillItem, BillItemUpcoming } from './billItem';
import type { Transaction } from './transaction';

/** The other one of two invoices that belong together. */
interface BillCorrection {
  bill: Omit<Bill, 'corrected' | 'corrections'>;
  /** What the later one doesn't charge any more, where it has taken the place of the other. */
  changes: BillItem[];
}

/** An invoice of a company or a member. Without a finalise date it is a draft. */
export interface Bill {
  id: string;
  title: string;
  organizationRef: string;
  companyRef?: string | null;
  membershipRef?: string | null;
  /** Whom it was issued to, as it names them. */
  payerName?: string;
  /** What it corrects: an invoice of which something was cancelled. */
  corrected?: BillCorrection;
  /** What has become of it for the same reason: one may have taken its place, or any number give something back. */
  corrections?: BillCorrection[];
  /** The viewer has to see to it: they may have managed the company that pays until it was deleted. */
  isOwn?: boolean;
  createDate?: string;
  currencyCode: string;
  amount: number;
  amountWithUpcomingItems: number;
  upcomingItems: BillItemUpcoming[];
  /** Set when the invoice is issued in another currency of the location. */
  altCurrencyCode?: string;
  altAmount?: number;
  finalizeDate?: string | null;
  voidDate?: string | null;
  endDate?: string | null;
  timezoneId?: string;
  /** The one that collects the charges of the current period. */
  isActive?: boolean;
  isPrepaid?: boolean;
  isAutoFinalizeEnabled?: boolean;
  /** False where nobody hears of it: a company may have neither a manager nor an email. */
  hasRecipients?: boolean;
  isAutoChargeAvailable?: boolean;
  autoChargeFailed?: boolean;
  paymentMethod?: { mask?: string; label?: string };
  paymentType?: string;
  transaction?: Transaction;
  pdfUrl?: string;
}
