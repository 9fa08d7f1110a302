import type { AltCurrency } from './altCurrency';
import type { PaymentMethod } from './paymentMethod';

/** What a company and a member have in common as the ones who pay. */
export interface Payer {
  billingAddress?: string;
  /** Invoices are issued by themselves when their period ends. */
  billAutoFinalize?: boolean;
  /** Issued invoices are charged by themselves. */
  billAutoPay?: boolean;
  billAutoChargeFailed?: boolean;
  billBalanceTotal?: number;
  billBalanceToPay?: number;
  /** The same in the currencies that the location had before, by their codes. */
  billBalancesFormer?: Record<string, { billBalanceTotal: number; billBalanceToPay: number }>;
  /** The currency of the location into which invoices are converted. */
  altCurrencyRef?: string | null;
  altCurrency?: AltCurrency;
  /** The one that invoices are charged to. */
  paymentMethod?: Partial<PaymentMethod>;
  /** Their record at the payment provider. */
  stripeCustomer?: { link?: string };
  creditsBalance?: number;
  /** The part that lapses with the plan's current period. */
  creditsBalanceExpiring?: number;
  creditsBalancePermanent?: number;
  dayPassesBalance?: number;
  dayPassesBalanceExpiring?: number;
  /** Notes of the administrators. */
  notes?: string;
}
