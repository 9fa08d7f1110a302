import { findGateway, gatewaysWithSavedMethods } from '@/data/records/gateways';
import { findPaymentType, getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import { PAYMENT_TYPE_CARD, PAYMENT_TYPE_FLOW } from '@/data/records/paymentType';

type PaymentTypeCheck = (paymentType: string | undefined) => boolean;

const createPaymentKindCheck =
  (kind: PaymentKind): PaymentTypeCheck =>
  (paymentType) =>
    getPaymentKind(paymentType) === kind;

export const paymentTypeIsBill = createPaymentKindCheck('invoices');
export const paymentTypeIsCredits = createPaymentKindCheck('credits');
export const paymentTypeIsDayPasses = createPaymentKindCheck('dayPasses');
export const paymentTypeIsExternal = createPaymentKindCheck('externalPayment');

/** On the page of a gateway. */
export const paymentTypeIsNotSaved: PaymentTypeCheck = (paymentType) => findGateway(paymentType) !== undefined;
/** The gateway keeps the card then. */
export const paymentTypeIsSavable: PaymentTypeCheck = (paymentType) => Boolean(findGateway(paymentType)?.setupPage);
/** With a card that was kept. */
export const paymentTypeIsSaved: PaymentTypeCheck = (paymentType) =>
  gatewaysWithSavedMethods.some((gateway) => `${gateway.paymentType}_CARD` === paymentType);
export const paymentTypeIsCard: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsNotSaved(paymentType) ||
  paymentTypeIsSaved(paymentType) ||
  paymentType === PAYMENT_TYPE_CARD ||
  paymentType === PAYMENT_TYPE_FLOW;

/** What is bought with these is paid as soon as it is ordered. */
export const paymentTypeIsImmediate: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsSaved(paymentType) || findPaymentType(paymentType) !== undefined;
