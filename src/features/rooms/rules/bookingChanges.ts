import type { IntlShape } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { HOUR } from '@/data/dates/durations';
import { alertSuccess } from '@/data/errors/errors';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsExternal } from '@/data/money/paymentTypes';
import { formatCredits, getPriceCredits } from '@/data/money/prices';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Refund } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { describeRefund } from '@/features/bookings/rules/describeRefund';
import { userIsCurrentBookingOwner } from '@/features/bookings/rules/permissions';
import { isRoomFree } from './roomPrices';

interface BookingTimes {
  bookingTimeFromMsec: number;
  bookingTimeToMsec: number;
}

function getBookingPrice({ bookingTimeFromMsec, bookingTimeToMsec }: BookingTimes, hourlyPrice?: number | null) {
  if (hourlyPrice === undefined || hourlyPrice === null) return undefined;
  return hourlyPrice * Math.max((bookingTimeToMsec - bookingTimeFromMsec) / HOUR, 0);
}

/**
 * Returns the price of a booking, calculated from its duration and the price per hour. Undefined without an hourly
 * price.
 */
export const getBookingPriceCredits = ({ priceCredits, ...times }: BookingTimes & { priceCredits?: number | null }) =>
  getBookingPrice(times, priceCredits);

export const getBookingPriceMoney = ({ priceMoney, ...times }: BookingTimes & { priceMoney?: number | null }) =>
  getBookingPrice(times, priceMoney);

/**
 * Whether the viewer can change the duration of a booking. Bookers can if the price difference can be calculated,
 * because the room still costs what they paid. A booking that was free in a room that costs something keeps its
 * duration.
 */
export function isMembershipCanChangeBookingDuration({
  bookingDurationOriginal,
  membership,
  booking,
  organization,
  room,
  userRef,
}: {
  bookingDurationOriginal: number;
  membership: Partial<Membership> | undefined;
  booking: RoomBooking | undefined;
  organization: Pick<Organization, 'creditsEnabled'>;
  room: Room;
  userRef: string | undefined;
}): boolean {
  if (isMembershipRoleTypeAdmin(membership?.roleType)) return true;
  if (!booking || !userIsCurrentBookingOwner(booking, userRef)) return false;
  const { paymentType, transaction } = booking;
  if (paymentType === PAYMENT_TYPE_FREE) return isRoomFree(room, organization);

  const isPriceOfToday = (hourlyPrice = 0, paid = 0) =>
    getPriceCredits((bookingDurationOriginal / HOUR) * hourlyPrice) === Math.abs(paid);
  if (paymentTypeIsCredits(paymentType) && transaction?.credits)
    return isPriceOfToday(room.creditsPriceDiscounted, transaction.credits.amount);
  const line = getBookingBillItem(booking);
  return line !== undefined && isPriceOfToday(room.moneyPriceDiscounted, line.amount);
}

/**
 * Returns the invoice item of a booking. Undefined if an admin has removed it from the invoice: `billRef` is then an
 * empty string, not undefined.
 */
export const getBookingBillItem = ({ billItem, paymentType }: RoomBooking) =>
  paymentTypeIsBill(paymentType) && billItem?.billRef !== '' ? billItem : undefined;

interface PriceDifferenceOptions {
  bookingOld: RoomBooking;
  bookingUpdated: RoomBooking;
  intl: IntlShape;
  /** Refund for a lower price. Some servers don't return it. */
  refund?: Refund | null;
}

/** Returns the price difference after editing a booking. Undefined if the price is the same. */
export function getPriceDifferenceLabel({
  bookingOld,
  bookingUpdated,
  intl,
}: PriceDifferenceOptions): { amount: number; label: string } | undefined {
  const { billItem, transaction: { money, credits } = {} } = bookingUpdated;
  const before = bookingOld.transaction;
  const labelMoney = (amount: number, currency: string) => ({
    amount,
    label: intl.formatNumber(Math.abs(amount), { style: 'currency', currency }),
  });

  const bill = getDifference(billItem?.grossAmount, bookingOld.billItem?.grossAmount);
  if (billItem && bill) return labelMoney(bill, billItem.currencyCode);
  const paid = getDifference(money?.amount, before?.money?.amount);
  if (money && paid) return labelMoney(paid, money.currencyCode);
  const spent = getDifference(getAbsolute(credits?.amount), getAbsolute(before?.credits?.amount));
  return spent ? { amount: spent, label: formatCredits(Math.abs(spent)) } : undefined;
}

/**
 * A part of the price that is missing before the change counts as 0. If it is missing afterwards, there is no
 * difference.
 */
const getDifference = (now: number | undefined, before = 0) => (now === undefined ? 0 : now - before);

const getAbsolute = (amount: number | undefined) => amount && Math.abs(amount);

export function displayAlertSuccessBookingEdit(change: PriceDifferenceOptions): void {
  const { bookingUpdated, intl, refund } = change;
  const { billItem, paymentType } = bookingUpdated;
  // The app neither charges nor refunds external payments.
  const difference = paymentTypeIsExternal(paymentType) ? undefined : getPriceDifferenceLabel(change);
  // The invoice may not be paid yet, so a lower price isn't always refunded.
  const isLessBilled = paymentTypeIsBill(paymentType) && difference !== undefined && difference.amount < 0;
  if (!difference || isLessBilled) {
    const text = intl.formatMessage({ id: 'suite-alerts-success-booking-edit', defaultMessage: 'Booking changed.' });
    const refunded = isLessBilled && describeRefund({ currencyCode: billItem?.currencyCode, intl, refund });
    alertSuccess({ text: refunded ? `${text} ${refunded}` : text });
  } else if (difference.amount > 0)
    alertSuccess({
      text: intl.formatMessage(
        { defaultMessage: 'Booking changed. {priceDifferenceToPay} charged.' },
        { priceDifferenceToPay: difference.label },
      ),
    });
  else
    alertSuccess({
      text: intl.formatMessage(
        { defaultMessage: 'Booking changed. {priceDifferenceToRefund} refunded.' },
        { priceDifferenceToRefund: difference.label },
      ),
    });
}
