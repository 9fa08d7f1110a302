import { gateways, gatewaysThatKeep } from './gateways';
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

/** All but those of gateways. */
export type PaymentType = Exclude<(typeof types)[keyof typeof types], (typeof ofAnyGateway)[number]>;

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

/** They don't say which one it was. */
const ofAnyGateway = [types.PAYMENT_TYPE_CARD, types.PAYMENT_TYPE_FLOW] as const;

/** Of the cards that gateways keep. */
export const savedPaymentTypes = gatewaysThatKeep.map(({ paymentType }) => `${paymentType}_CARD`);

const rows = new Map<string | null | undefined, PaymentTypeRow>([
  ...Object.entries(paymentTypes),
  ...[...ofAnyGateway, ...gateways.map(({ paymentType }) => paymentType), ...savedPaymentTypes].map(
    (paymentType) => [paymentType, { kind: 'paymentGateway' }] as const,
  ),
]);

/** Nothing for a type that nobody knows here: another server may have some more. */
export const findPaymentType = (paymentType: string | null | undefined) => rows.get(paymentType);

/**
 * How something was paid. What is of no known type has cost something all the same: gateways come and go, and others may
 * know more of them.
 */
export const getPaymentKind = (paymentType: string = types.PAYMENT_TYPE_FREE): PaymentKind =>
  findPaymentType(paymentType)?.kind ?? 'paymentGateway';

/** What is taken from whoever pays in a given way. */
export function getPaymentUnit(paymentType: string | undefined) {
  const row = findPaymentType(paymentType);
  return row && paymentKinds[row.kind];
}
