import * as types from '@/data/records/paymentType';

type PaymentTypeCheck = (paymentType: string | null | undefined) => boolean;

const isOneOf =
  (paymentTypes: string[]): PaymentTypeCheck =>
  (paymentType) =>
    paymentTypes.includes(paymentType ?? '');

/** Gateways that can keep the card for the next time. */
const savable = [types.PAYMENT_TYPE_FONDY, types.PAYMENT_TYPE_STRIPE, types.PAYMENT_TYPE_WAYFORPAY];

const notSaved = [
  ...savable,
  types.PAYMENT_TYPE_KAKAOPAY,
  types.PAYMENT_TYPE_MERCADOPAGO,
  types.PAYMENT_TYPE_PAYBOX,
  types.PAYMENT_TYPE_PAYPAL,
  types.PAYMENT_TYPE_PAYSTACK,
  types.PAYMENT_TYPE_TAP,
];

/** Cards that were kept. */
const saved = ['PAYMENT_TYPE_FONDY_CARD', 'PAYMENT_TYPE_STRIPE_CARD', 'PAYMENT_TYPE_WAYFORPAY_CARD'];

export const paymentTypeIsBill = isOneOf([types.PAYMENT_TYPE_CHARGE_CARD, types.PAYMENT_TYPE_USER_BILL]);
export const paymentTypeIsCard = isOneOf([...notSaved, ...saved, types.PAYMENT_TYPE_CARD, types.PAYMENT_TYPE_FLOW]);
export const paymentTypeIsCredits = isOneOf([types.PAYMENT_TYPE_CREDITS_COMPANY, types.PAYMENT_TYPE_CREDITS_PERSONAL]);
export const paymentTypeIsDayPasses = isOneOf([
  types.PAYMENT_TYPE_DAY_PASSES_COMPANY,
  types.PAYMENT_TYPE_DAY_PASSES_PERSONAL,
]);
export const paymentTypeIsExternal = isOneOf([types.PAYMENT_TYPE_EXTERNAL]);
export const paymentTypeIsNotSaved = isOneOf(notSaved);
export const paymentTypeIsSaved = isOneOf(saved);
export const paymentTypeIsSavable = isOneOf(savable);
