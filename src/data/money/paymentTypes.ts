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

/** Whether the user pays on the page of a gateway. */
export const paymentTypeIsNotSaved: PaymentTypeCheck = (paymentType) => findGateway(paymentType) !== undefined;
/** Whether the gateway can save the card for later payments. */
export const paymentTypeIsSavable: PaymentTypeCheck = (paymentType) => Boolean(findGateway(paymentType)?.setupPage);
/** Whether the payment is made with a saved card. */
export const paymentTypeIsSaved: PaymentTypeCheck = (paymentType) =>
  gatewaysWithSavedMethods.some((gateway) => `${gateway.paymentType}_CARD` === paymentType);
export const paymentTypeIsCard: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsNotSaved(paymentType) ||
  paymentTypeIsSaved(paymentType) ||
  paymentType === PAYMENT_TYPE_CARD ||
  paymentType === PAYMENT_TYPE_FLOW;

/** Whether the payment is complete as soon as the order is placed. */
export const paymentTypeIsImmediate: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsSaved(paymentType) || findPaymentType(paymentType) !== undefined;
