import { findGateway, gatewaysThatKeep } from '@/data/records/gateways';
import { findPaymentType, getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import { PAYMENT_TYPE_CARD, PAYMENT_TYPE_FLOW } from '@/data/records/paymentType';

type PaymentTypeCheck = (paymentType: string | undefined) => boolean;

const isOfKind =
  (kind: PaymentKind): PaymentTypeCheck =>
  (paymentType) =>
    getPaymentKind(paymentType) === kind;

export const paymentTypeIsBill = isOfKind('invoices');
export const paymentTypeIsCredits = isOfKind('credits');
export const paymentTypeIsDayPasses = isOfKind('dayPasses');
export const paymentTypeIsExternal = isOfKind('externalPayment');

/** On the page of a gateway. */
export const paymentTypeIsNotSaved: PaymentTypeCheck = (paymentType) => findGateway(paymentType) !== undefined;
/** The gateway keeps the card then. */
export const paymentTypeIsSavable: PaymentTypeCheck = (paymentType) => Boolean(findGateway(paymentType)?.setupPage);
/** With a card that was kept. */
export const paymentTypeIsSaved: PaymentTypeCheck = (paymentType) =>
  gatewaysThatKeep.some((gateway) => `${gateway.paymentType}_CARD` === paymentType);
export const paymentTypeIsCard: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsNotSaved(paymentType) ||
  paymentTypeIsSaved(paymentType) ||
  paymentType === PAYMENT_TYPE_CARD ||
  paymentType === PAYMENT_TYPE_FLOW;

/** What is bought with these is paid as soon as it is ordered. */
export const paymentTypeIsImmediate: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsSaved(paymentType) || findPaymentType(paymentType) !== undefined;
