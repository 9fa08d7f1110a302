import * as types from './paymentType';

/** How people pay, as the figures name it, and what is taken from them then. */
export const paymentKinds = {
  free: undefined,
  credits: 'credits',
  dayPasses: 'dayPasses',
  invoices: 'money',
  /** Outside the app. */
  externalPayment: 'money',
  paymentGateway: 'money',
} as const;

export type PaymentKind = keyof typeof paymentKinds;

interface PaymentTypeRow {
  kind: PaymentKind;
  /** The company of whoever buys pays, from its balance or by its invoice. */
  isCompanyPaying?: boolean;
}

/** Two types are of gateways, but don't say of which. */
export type PaymentType = Exclude<
  (typeof types)[keyof typeof types],
  typeof types.PAYMENT_TYPE_CARD | typeof types.PAYMENT_TYPE_FLOW
>;

const paymentTypes: Record<PaymentType, PaymentTypeRow> = {
  PAYMENT_TYPE_CHARGE_CARD: { kind: 'invoices', isCompanyPaying: true },
  PAYMENT_TYPE_CREDITS_COMPANY: { kind: 'credits', isCompanyPaying: true },
  PAYMENT_TYPE_CREDITS_PERSONAL: { kind: 'credits' },
  PAYMENT_TYPE_DAY_PASSES_COMPANY: { kind: 'dayPasses', isCompanyPaying: true },
  PAYMENT_TYPE_DAY_PASSES_PERSONAL: { kind: 'dayPasses' },
  PAYMENT_TYPE_EXTERNAL: { kind: 'externalPayment' },
  PAYMENT_TYPE_FREE: { kind: 'free' },
  PAYMENT_TYPE_USER_BILL: { kind: 'invoices' },
};

const rows = new Map<string | undefined, PaymentTypeRow>(Object.entries(paymentTypes));

/** Nothing for the types of gateways. */
export const findPaymentType = (paymentType: string | undefined) => rows.get(paymentType);

/**
 * How something was paid. A type that nobody knows here is like one of a gateway: these come and go, another server may
 * have some more, and what was paid there wasn't free.
 */
export const getPaymentKind = (paymentType: string = types.PAYMENT_TYPE_FREE): PaymentKind =>
  findPaymentType(paymentType)?.kind ?? 'paymentGateway';

/** What is taken from whoever pays in a given way. */
export const getPaymentUnit = (paymentType: string | undefined) => paymentKinds[getPaymentKind(paymentType)];
