import type { planGoods } from './goods';

export const PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS = 'companyManagers';
export const PAYMENT_METHOD_PERMISSION_EVERYONE = 'everyone';

/** In the order of the select options. */
export const PAYMENT_METHOD_PERMISSION_ARRAY = [
  PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS,
  PAYMENT_METHOD_PERMISSION_EVERYONE,
] as const;

export type PaymentMethodPermission = (typeof PAYMENT_METHOD_PERMISSION_ARRAY)[number];

/** Purchases for which a company's payment method can be used. */
export type PaymentMethodUse = (typeof planGoods)[number]['cardPermission'];

/** A card or bank account that a member or company has saved at the payment provider. */
export interface PaymentMethod {
  id: string;
  type: 'bankAccount' | 'card';
  label: string;
  /** Masked number. */
  mask?: string;
  /** Whether invoices are charged to it. */
  isDefault?: boolean;
  card?: { type?: string };
  bankAccount?: { type?: string };
  /** Which members of the company can pay with this method, by type of purchase. */
  permissions?: Partial<Record<PaymentMethodUse, PaymentMethodPermission>>;
}

/** A new payment method that the gateway hasn't confirmed yet. */
export interface PaymentMethodSetup {
  id: string;
  /** Page of the gateway. */
  type: string;
  label: string;
  /** Whether the payer has to complete a step on the gateway's page. */
  isActionRequired?: boolean;
}
