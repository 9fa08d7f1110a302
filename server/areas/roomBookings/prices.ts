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
import { assertPayerCanPay } from '../../bookings';
import type { Data } from '../../data/data';
import { changePriceOfSale } from '../../money/billedSales';
import { findBalancePayer, payCredits } from '../../money/payers';
import { assertPriceShownToUser, getChargedPrice, parseAdministratorPrice } from '../../money/purchases';
import { getPaymentMethods, type Offer } from '../../money/quotes';
import { recordPayment } from '../../money/transactions';
import { RequestError } from '../../requestError';

type Times = Pick<RoomBooking, 'dateEnd' | 'dateStart'>;

export const getHours = ({ dateStart, dateEnd }: Times) => (Date.parse(dateEnd) - Date.parse(dateStart)) / HOUR;

/** A room for some time, as a person is offered it; by the hour unless told otherwise. */
export function getRoomOffer(asking: RequestContext, room: Room, userRef: string, times?: Times): Offer {
  const { isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = room;
  return {
    organization: findOrganization(asking, room.organizationRef),
    userRef,
    goods: 'RoomBooking',
    price: {
      credits: isCreditsEnabled ? priceCredits : undefined,
      money: isMoneyEnabled ? priceMoney : undefined,
    },
    units: times ? Math.max(getHours(times) || 0, 0) : 1,
  };
}

/** The same for a booking that changes: it stays paid in its way, also when the room is no longer sold in that. */
export const getChangeOffer = (asking: RequestContext, room: Room, userRef: string, times?: Times): Offer => ({
  ...getRoomOffer(asking, room, userRef, times),
  price: { credits: room.priceCredits, money: room.priceMoney },
});

/** What a booking costs before taxes, in credits or money. */
const getStoredPrice = ({ billItem, transaction }: RoomBooking) =>
  transaction?.credits ? Math.abs(transaction.credits.amount) : (transaction?.money?.item ?? billItem)?.amount;

/**
 * Charges or gives back the difference when a booking changes. What was paid by card or given away stays as it is, so that
 * members cannot make such a booking longer. Who pays more has to be open to the booker still. Tells what comes back.
 */
export function changePrice(call: Call, room: Room, booking: Data['roomBookings'][number], times: Times): Refund {
  const { paymentType = '', transaction, billItem, organizationRef, userRefOwner } = booking;
  if (paymentType === PAYMENT_TYPE_FREE) {
    const isLonger = getHours(times) > getHours(booking);
    const methods = getPaymentMethods(call, getRoomOffer(call, room, userRefOwner, times));
    if (isLonger && !methods.some(({ type }) => type === PAYMENT_TYPE_FREE)) throw throwPriceUnchanged('was free');
    return {};
  }
  const { organization, ...sold } = getChangeOffer(call, room, userRefOwner, times);
  // The tax stays the one that it was sold with.
  const { taxIsInclusive, taxRate } = transaction?.money?.item ?? billItem ?? {};
  const tax = { taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate };
  const offer = { ...sold, organization: { ...organization, ...tax } };
  const { credits, money } = parseAdministratorPrice(call, offer);
  const named = paymentTypeIsCredits(paymentType) ? credits : money;
  const isKept = named === undefined ? getHours(times) === getHours(booking) : named === getStoredPrice(booking);
  if (isKept) return {};

  const price = getChargedPrice(call, offer);
  assertPriceShownToUser(call, paymentType, price);
  const { creditsAmount = 0, moneyAmount = 0, moneyGrossAmount = 0 } = price;
  const due = paymentTypeIsCredits(paymentType) ? creditsAmount : moneyAmount;
  if (due > (getStoredPrice(booking) ?? 0)) assertPayerCanPay(call.data, booking, 'RoomBooking');
  if (paymentTypeIsCredits(paymentType) && transaction?.credits) {
    const paid = Math.abs(transaction.credits.amount);
    const payer = findBalancePayer(call.data, { organizationRef, userRef: userRefOwner, paymentType, transaction });
    // What people have at other locations is theirs alone to spend.
    const isOpen = userRefOwner === call.viewer.userRef || payer?.organizationRef === organizationRef;
    assertAllowed(isOpen || creditsAmount <= paid);
    booking.transaction = { credits: payCredits(payer, organizationRef, creditsAmount, transaction.credits) };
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
    // The history has the same money.
    const item = { ...transaction.money.item, amount: moneyAmount };
    Object.assign(transaction.money, { item, amount: moneyGrossAmount });
  } else if (named !== undefined || !isAdministrator(call, organizationRef))
    throw throwPriceUnchanged('was paid by card');
  return {};
}

const throwPriceUnchanged = (reason: string) =>
  new RequestError(
    exceptions.EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED,
    `The price of a booking that ${reason} stays.`,
  );
