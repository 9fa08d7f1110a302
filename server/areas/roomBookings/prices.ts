import * as exceptions from '@/data/api/exceptions';
import { HOUR } from '@/data/helpers/durations';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsExternal } from '@/data/helpers/paymentTypes';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { findOrganization, isAdministrator } from '../../access';
import type { Call } from '../../api';
import type { Data } from '../../data/data';
import { changeCredits, findPayers } from '../../payers';
import { getDiscountedPrice, getPrice } from '../../quotes';
import { Refusal } from '../../refusal';

type Times = Pick<RoomBooking, 'dateEnd' | 'dateStart'>;

export const getHours = ({ dateStart, dateEnd }: Times) => (Date.parse(dateEnd) - Date.parse(dateStart)) / HOUR;

/** What a person pays for an hour. */
export function getUnitPrice(data: Data, room: Room, userRef: string) {
  const { isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = room;
  return getDiscountedPrice(data, userRef, 'RoomBooking', {
    credits: isCreditsEnabled ? priceCredits : undefined,
    money: isMoneyEnabled ? priceMoney : undefined,
  });
}

/** Members pay what the room costs them; an administrator may name another price. */
export function getBookingPrice(call: Call, room: Room, userRef: string, times: Times): PaymentPrice {
  const organization = findOrganization(call, room.organizationRef);
  const price = getPrice(organization, getUnitPrice(call.data, room, userRef), getHours(times));
  const { credits, money } = readPrice(call, organization.id);
  if (money !== undefined) {
    const { moneyAmount, moneyGrossAmount } = getPrice(organization, { money }, 1);
    Object.assign(price, { moneyAmount, moneyGrossAmount });
  }
  return { ...price, creditsAmount: credits ?? price.creditsAmount };
}

function readPrice(call: Call, organizationRef: string) {
  if (!isAdministrator(call, organizationRef)) return {};
  const [credits, money] = [call.body.priceCredits, call.body.priceMoney].map((price) => {
    if (price === undefined || price === null) return undefined;
    if (typeof price === 'number' && price >= 0) return price;
    throw new Refusal(exceptions.EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, 'That is no price.');
  });
  return { credits, money };
}

/**
 * Charges or gives back the difference when a booking changes. What was paid by card or isn't paid at all stays as it
 * is, so that members cannot make such a booking longer.
 */
export function changePrice(call: Call, room: Room, booking: Data['roomBookings'][number], times: Times) {
  const { paymentType = '', transaction, billItem, organizationRef, userRefOwner } = booking;
  const { credits, money } = readPrice(call, organizationRef);
  const hasLength = getHours(times) === getHours(booking);
  if (paymentType === PAYMENT_TYPE_FREE || (hasLength && credits === undefined && money === undefined)) return;

  const { creditsAmount = 0, moneyAmount = 0, moneyGrossAmount = 0 } = getBookingPrice(call, room, userRefOwner, times);
  if (paymentTypeIsCredits(paymentType) && transaction?.credits) {
    const paid = Math.abs(transaction.credits.amount);
    const payers = findPayers(call.data, organizationRef, userRefOwner, transaction.credits.membership?.id);
    changeCredits(payers, paymentType, organizationRef, paid - creditsAmount);
    booking.transaction = { credits: { ...transaction.credits, amount: -creditsAmount } };
  } else if (paymentTypeIsBill(paymentType) && billItem) {
    booking.billItem = { ...billItem, amount: moneyAmount, grossAmount: moneyGrossAmount };
  } else if (paymentTypeIsExternal(paymentType) && transaction?.money && money !== undefined) {
    const item = { ...transaction.money.item, amount: moneyAmount };
    booking.transaction = { money: { ...transaction.money, item, amount: moneyGrossAmount } };
  } else if (!isAdministrator(call, organizationRef))
    throw new Refusal(
      exceptions.EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED,
      'The length of a booking that was paid by card stays.',
    );
}
