import * as types from './paymentType';

/** Kinds of payment as in the statistics, with the unit in which each is charged. */
export const unitsByPaymentKind = {
  free: undefined,
  credits: 'credits',
  dayPasses: 'dayPasses',
  invoices: 'money',
  /** Paid outside of the app, for example in cash. */
  externalPayment: 'money',
  paymentGateway: 'money',
} as const;

export type PaymentKind = keyof typeof unitsByPaymentKind;

interface PaymentTypeRow {
  kind: PaymentKind;
  /** Whether the buyer's company pays, with its balance or invoice. */
  isCompanyPaying?: boolean;
}

/** All payment types, except the two gateway types that don't name the gateway. */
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

const paymentTypeRows = new Map<string | undefined, PaymentTypeRow>(Object.entries(paymentTypes));

/** Returns undefined for the types of gateways. */
export const findPaymentType = (paymentType: string | undefined) => paymentTypeRows.get(paymentType);

/**
 * Returns the kind of a payment. Unknown types count as gateways, since there may be new ones, and such a payment
 * wasn't free.
 */
export const getPaymentKind = (paymentType: string = types.PAYMENT_TYPE_FREE): PaymentKind =>
  findPaymentType(paymentType)?.kind ?? 'paymentGateway';

/** Returns the unit that is charged: credits, day passes or money. */
export const getPaymentUnit = (paymentType: string | undefined) => unitsByPaymentKind[getPaymentKind(paymentType)];
