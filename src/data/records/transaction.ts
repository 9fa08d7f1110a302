import type { Company } from './company';
import type { Membership } from './membership';
import type { Organization } from './organization';

type MoneyStatus = 'APPROVED' | 'CANCELED' | 'FAILED' | 'PENDING' | 'PROCESSING';

/** The company whose balance paid. */
type Payer = Pick<Company, 'title'> & Partial<Pick<Company, 'id'>>;

/** What a booking, ticket, order or invoice cost, as that record carries it. Spent credits and day passes are negative. */
export interface Transaction {
  money?: {
    id?: string;
    amount: number;
    currencyCode: string;
    status: MoneyStatus;
    paymentType?: string;
    paymentMethodLabel?: string;
    item?: { amount: number; taxIsInclusive?: boolean; taxRate?: number };
    /** Only while a payment at a gateway is unfinished. */
    payment?: { requestId: string; url?: string };
  };
  credits?: {
    amount: number;
    company?: Payer & { organization?: Pick<Organization, 'title'> };
    membership?: Partial<Membership> & { organization?: Pick<Organization, 'title'> };
  };
  dayPasses?: { amount: number; company?: Payer };
}
