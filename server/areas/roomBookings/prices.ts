import * as exceptions from '@/data/api/exceptions';
import { HOUR } from '@/data/dates/durations';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsExternal } from '@/data/money/paymentTypes';
import { getPriceCredits } from '@/data/money/prices';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Refund } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { assertAllowed, findOrganization, isAdministrator, type RequestContext } from '../../access';
import type { Call } from '../../api';
import { assertBookerCanUsePayer } from '../../bookings';
import type { Data } from '../../data/data';
import { changePriceOfSale } from '../../money/billedSales';
import { chargeCredits, findBalanceOwner } from '../../money/payers';
import { assertShownPriceUnchanged, getChargedPrice, parseAdministratorPrice } from '../../money/purchases';
import { getPaymentOptions, type Offer } from '../../money/quotes';
import { recordPayment } from '../../money/transactions';
import { RequestError } from '../../requestError';

type Times = Pick<RoomBooking, 'dateEnd' | 'dateStart'>;

export const getBookingHours = ({ dateStart, dateEnd }: Times) => (Date.parse(dateEnd) - Date.parse(dateStart)) / HOUR;

/** Offer of a room for certain times or, without them, for one hour. */
export function getRoomOffer(context: RequestContext, room: Room, userRef: string, times?: Times): Offer {
  const { isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = room;
  return {
    organization: findOrganization(context, room.organizationRef),
    userRef,
    goods: 'RoomBooking',
    price: {
      credits: isCreditsEnabled ? priceCredits : undefined,
      money: isMoneyEnabled ? priceMoney : undefined,
    },
    units: times ? Math.max(getBookingHours(times) || 0, 0) : 1,
  };
}

/** Offer for changing a booking. It keeps its means of payment, even if the room can no longer be booked that way. */
export const getBookingChangeOffer = (context: RequestContext, room: Room, userRef: string, times?: Times): Offer => ({
  ...getRoomOffer(context, room, userRef, times),
  price: { credits: room.priceCredits, money: room.priceMoney },
});

/** Price of a booking before taxes, in credits or money. */
const getStoredPrice = ({ billItem, transaction }: RoomBooking) =>
  transaction?.credits ? Math.abs(transaction.credits.amount) : (transaction?.money?.item ?? billItem)?.amount;

/**
 * Charges or refunds the price difference when a booking changes, and returns the refund. Free bookings and card
 * payments keep their price, so members can't extend them. If the price increases, the booker must still be allowed to
 * use the payer's balance or invoice.
 */
export function changeBookingPrice(
  call: Call,
  room: Room,
  booking: Data['roomBookings'][number],
  times: Times,
): Refund {
  const { paymentType = '', transaction, billItem, organizationRef, userRefOwner } = booking;
  if (paymentType === PAYMENT_TYPE_FREE) {
    const isLonger = getBookingHours(times) > getBookingHours(booking);
    const methods = getPaymentOptions(call, getRoomOffer(call, room, userRefOwner, times));
    if (isLonger && !methods.some(({ type }) => type === PAYMENT_TYPE_FREE))
      throw createPriceNotChangeableError('was free');
    return {};
  }
  const { organization, ...sold } = getBookingChangeOffer(call, room, userRefOwner, times);
  // Apply the taxes from the time of purchase.
  const { taxIsInclusive, taxRate } = transaction?.money?.item ?? billItem ?? {};
  const tax = { taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate };
  const offer = { ...sold, organization: { ...organization, ...tax } };
  const { credits, money } = parseAdministratorPrice(call, offer);
  const named = paymentTypeIsCredits(paymentType) ? credits : money;
  const isKept =
    named === undefined ? getBookingHours(times) === getBookingHours(booking) : named === getStoredPrice(booking);
  if (isKept) return {};

  const price = getChargedPrice(call, offer);
  assertShownPriceUnchanged(call, paymentType, price);
  const { creditsAmount = 0, moneyAmount = 0, moneyGrossAmount = 0 } = price;
  const due = paymentTypeIsCredits(paymentType) ? creditsAmount : moneyAmount;
  if (due > (getStoredPrice(booking) ?? 0)) assertBookerCanUsePayer(call.data, booking, 'RoomBooking');
  if (paymentTypeIsCredits(paymentType) && transaction?.credits) {
    const paid = Math.abs(transaction.credits.amount);
    const payer = findBalanceOwner(call.data, { organizationRef, userRef: userRefOwner, paymentType, transaction });
    // Only the owner can spend more of their credits from another location.
    const isOpen = userRefOwner === call.viewer.userRef || payer?.organizationRef === organizationRef;
    assertAllowed(isOpen || creditsAmount <= paid);
    booking.transaction = { credits: chargeCredits(payer, organizationRef, creditsAmount, transaction.credits) };
    recordPayment(call.data, {
      paymentType,
      transaction: { credits: { ...transaction.credits, amount: getPriceCredits(paid - creditsAmount) } },
      organizationRef,
      userRef: userRefOwner,
      createdByRef: call.viewer.userRef,
      goods: 'RoomBooking',
      itemRef: booking.id,
    });
  } else if (paymentTypeIsBill(paymentType) && billItem) {
    return changePriceOfSale(call.data, billItem, { amount: moneyAmount, grossAmount: moneyGrossAmount });
  } else if (paymentTypeIsExternal(paymentType) && transaction?.money && money !== undefined) {
    // Change the money in place, because the transaction history refers to the same object.
    const item = { ...transaction.money.item, amount: moneyAmount };
    Object.assign(transaction.money, { item, amount: moneyGrossAmount });
  } else if (named !== undefined || !isAdministrator(call, organizationRef))
    throw createPriceNotChangeableError('was paid by card');
  return {};
}

const createPriceNotChangeableError = (reason: string) =>
  new RequestError(
    exceptions.EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED,
    `The price of a booking that ${reason} stays.`,
  );
