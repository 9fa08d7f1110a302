import { findGateway } from '@/data/records/gateways';
import { findPaymentType, type PaymentKind, savedPaymentTypes } from '@/data/records/paymentKinds';

type PaymentTypeCheck = (paymentType: string | null | undefined) => boolean;

const isOfKind =
  (kind: PaymentKind): PaymentTypeCheck =>
  (paymentType) =>
    findPaymentType(paymentType)?.kind === kind;

export const paymentTypeIsBill = isOfKind('invoices');
export const paymentTypeIsCard = isOfKind('paymentGateway');
export const paymentTypeIsCredits = isOfKind('credits');
export const paymentTypeIsDayPasses = isOfKind('dayPasses');
export const paymentTypeIsExternal = isOfKind('externalPayment');

/** Paid on the page of a gateway. */
export const paymentTypeIsNotSaved: PaymentTypeCheck = (paymentType) => findGateway(paymentType) !== undefined;
export const paymentTypeIsSavable: PaymentTypeCheck = (paymentType) => Boolean(findGateway(paymentType)?.setupPage);
export const paymentTypeIsSaved: PaymentTypeCheck = (paymentType) => savedPaymentTypes.includes(paymentType ?? '');

/** What is bought with these is paid as soon as it is ordered. */
export const paymentTypeIsImmediate: PaymentTypeCheck = (paymentType) =>
  paymentTypeIsSaved(paymentType) || (findPaymentType(paymentType) !== undefined && !paymentTypeIsCard(paymentType));
