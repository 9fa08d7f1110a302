import type { coveredGoods } from './goods';

export const PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS = 'companyManagers';
export const PAYMENT_METHOD_PERMISSION_EVERYONE = 'everyone';

/** In the order in which they are offered. */
export const PAYMENT_METHOD_PERMISSION_ARRAY = [
  PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS,
  PAYMENT_METHOD_PERMISSION_EVERYONE,
] as const;

export type PaymentMethodPermission = (typeof PAYMENT_METHOD_PERMISSION_ARRAY)[number];

/** What a company's payment method can be used for. */
export type PaymentMethodUse = (typeof coveredGoods)[number]['cardPermission'];

/** A card or a bank account that a member or a company keeps with the location's payment provider. */
export interface PaymentMethod {
  id: string;
  type: 'bankAccount' | 'card';
  label: string;
  /** A short form of its number. */
  mask?: string;
  /** The one that invoices are charged to. */
  isDefault?: boolean;
  card?: { type?: string };
  bankAccount?: { type?: string };
  /** Who in the company may pay with it. */
  permissions?: Partial<Record<PaymentMethodUse, PaymentMethodPermission>>;
}

/** A payment method that a gateway has yet to confirm. */
export interface PaymentMethodSetup {
  id: string;
  /** The page of the gateway that keeps it. */
  type: string;
  label: string;
  /** The payer has to do something on the gateway's page. */
  isActionRequired?: boolean;
}
