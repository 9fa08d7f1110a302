import type { Company } from './company';
import type { Membership } from './membership';
import type { Organization } from './organization';

type MoneyStatus = 'APPROVED' | 'CANCELED' | 'FAILED' | 'PENDING' | 'PROCESSING';

/** The company that paid. */
export type PayerCompany = Pick<Company, 'title'> & Partial<Pick<Company, 'id'>>;

/**
 * The payment of a booking, ticket, order or invoice, as part of that record. Spent credits and day passes are
 * negative.
 */
export interface Transaction {
  money?: {
    id?: string;
    amount: number;
    currencyCode: string;
    status: MoneyStatus;
    /** Whether the payment provider has reported the status, but the server hasn't confirmed it yet. Set by the app. */
    isUnconfirmed?: boolean;
    paymentType?: string;
    paymentMethodLabel?: string;
    /** The company whose card was charged. */
    company?: PayerCompany;
    item?: { amount: number; taxIsInclusive?: boolean; taxRate?: number };
    /** Set while a payment at a gateway is pending. */
    payment?: { requestId: string; url?: string };
  };
  credits?: {
    amount: number;
    company?: PayerCompany & { organization?: Pick<Organization, 'title'> };
    membership?: Partial<Membership> & { organization?: Pick<Organization, 'title'> };
  };
  dayPasses?: { amount: number; company?: PayerCompany };
}
