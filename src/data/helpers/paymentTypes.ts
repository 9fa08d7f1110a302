import { gateways, gatewaysThatKeep } from '@/data/records/gateways';
import * as types from '@/data/records/paymentType';

type PaymentTypeCheck = (paymentType: string | null | undefined) => boolean;

const isOneOf =
  (paymentTypes: string[]): PaymentTypeCheck =>
  (paymentType) =>
    paymentTypes.includes(paymentType ?? '');

const notSaved = gateways.map(({ paymentType }) => paymentType);
const savable = gatewaysThatKeep.map(({ paymentType }) => paymentType);
/** Cards that were kept. */
const saved = savable.map((paymentType) => `${paymentType}_CARD`);

const bills = [types.PAYMENT_TYPE_CHARGE_CARD, types.PAYMENT_TYPE_USER_BILL];
const credits = [types.PAYMENT_TYPE_CREDITS_COMPANY, types.PAYMENT_TYPE_CREDITS_PERSONAL];
const dayPasses = [types.PAYMENT_TYPE_DAY_PASSES_COMPANY, types.PAYMENT_TYPE_DAY_PASSES_PERSONAL];
/** What is bought with these is paid as soon as it is ordered. */
const immediate = [...bills, ...credits, ...dayPasses, ...saved, types.PAYMENT_TYPE_EXTERNAL, types.PAYMENT_TYPE_FREE];

export const paymentTypeIsBill = isOneOf(bills);
export const paymentTypeIsCard = isOneOf([...notSaved, ...saved, types.PAYMENT_TYPE_CARD, types.PAYMENT_TYPE_FLOW]);
export const paymentTypeIsCredits = isOneOf(credits);
export const paymentTypeIsDayPasses = isOneOf(dayPasses);
export const paymentTypeIsExternal = isOneOf([types.PAYMENT_TYPE_EXTERNAL]);
export const paymentTypeIsImmediate = isOneOf(immediate);
export const paymentTypeIsNotSaved = isOneOf(notSaved);
export const paymentTypeIsSaved = isOneOf(saved);
export const paymentTypeIsSavable = isOneOf(savable);
