import type { BillItemUpcoming } from './billItem';
import type { Transaction } from './transaction';

/** An invoice of a company or a member. Without a finalise date it is a draft. */
export interface Bill {
  id: string;
  title: string;
  organizationRef: string;
  companyRef?: string | null;
  membershipRef?: string | null;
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
