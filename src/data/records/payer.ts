import type { AltCurrency } from './altCurrency';
import type { PaymentMethod } from './paymentMethod';

/** Common fields of companies and members for payments. */
export interface Payer {
  billingAddress?: string;
  /** Whether invoices are issued automatically at the end of their period. */
  billAutoFinalize?: boolean;
  /** Whether issued invoices are charged automatically. */
  billAutoPay?: boolean;
  billAutoChargeFailed?: boolean;
  billBalanceTotal?: number;
  billBalanceToPay?: number;
  /** Balances in former currencies of the location, by currency code. */
  billBalancesFormer?: Record<string, { billBalanceTotal: number; billBalanceToPay: number }>;
  /** Additional currency of the location in which invoices are issued. */
  altCurrencyRef?: string | null;
  altCurrency?: AltCurrency;
  /** The payment method for automatic charges. */
  paymentMethod?: Partial<PaymentMethod>;
  /** The payer's customer record at Stripe. */
  stripeCustomer?: { link?: string };
  creditsBalance?: number;
  /** The part of the balance that expires at the end of the plan's current period. */
  creditsBalanceExpiring?: number;
  creditsBalancePermanent?: number;
  dayPassesBalance?: number;
  dayPassesBalanceExpiring?: number;
  /** Notes by administrators. */
  notes?: string;
}
