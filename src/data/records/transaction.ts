import type { Company } from './company';
import type { Membership } from './membership';
import type { Organization } from './organization';

type MoneyStatus = 'APPROVED' | 'CANCELED' | 'FAILED' | 'PENDING' | 'PROCESSING';

/** The company that paid. */
export type PayerCompany = Pick<Company, 'title'> & Partial<Pick<Company, 'id'>>;

/** What a booking, ticket, order or invoice cost, as that record carries it. Spent credits and day passes are negative. */
export interface Transaction {
  money?: {
    id?: string;
    amount: number;
    currencyCode: string;
    status: MoneyStatus;
    /** The payment provider has reported the status, but the server has yet to confirm it. Set by the app. */
    isUnconfirmed?: boolean;
    paymentType?: string;
    paymentMethodLabel?: string;
    /** The company with whose card somebody has paid. */
    company?: PayerCompany;
    item?: { amount: number; taxIsInclusive?: boolean; taxRate?: number };
    /** Only while a payment at a gateway is unfinished. */
    payment?: { requestId: string; url?: string };
  };
  credits?: {
    amount: number;
    company?: PayerCompany & { organization?: Pick<Organization, 'title'> };
    membership?: Partial<Membership> & { organization?: Pick<Organization, 'title'> };
  };
  dayPasses?: { amount: number; company?: PayerCompany };
}
