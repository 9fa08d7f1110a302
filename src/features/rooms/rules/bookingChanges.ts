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
import { userIsCurrentBookingOwner } from '@/features/bookings/rules/permissions';
import { getRefundSentence } from '@/features/bookings/rules/refundSentence';
import { isRoomFree } from './roomPrices';

interface BookingTimes {
  bookingTimeFromMsec: number;
  bookingTimeToMsec: number;
}

function getBookingPrice({ bookingTimeFromMsec, bookingTimeToMsec }: BookingTimes, hourlyPrice?: number | null) {
  if (hourlyPrice === undefined || hourlyPrice === null) return undefined;
  return hourlyPrice * Math.max((bookingTimeToMsec - bookingTimeFromMsec) / HOUR, 0);
}

/** What a booking of this length costs at an hourly price; nothing without a price. */
export const getBookingPriceCredits = ({ priceCredits, ...times }: BookingTimes & { priceCredits?: number | null }) =>
  getBookingPrice(times, priceCredits);

export const getBookingPriceMoney = ({ priceMoney, ...times }: BookingTimes & { priceMoney?: number | null }) =>
  getBookingPrice(times, priceMoney);

/**
 * Whether the viewer may make a booking longer or shorter. A booker may as long as the difference can be worked out:
 * while what was paid is still the room's price. An hour that somebody was given stays an hour.
 */
export function isMembershipCanChangeBookingDuration({
  bookingDurationOriginal,
  membership,
  booking,
  organization,
  room,
  userRef,
}: {
  /** In milliseconds. */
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
  const line = getBilledLine(booking);
  return line !== undefined && isPriceOfToday(room.moneyPriceDiscounted, line.amount);
}

/**
 * The line by which a booking is on an invoice. One that an administrator has taken off charges nothing more: its invoice
 * is empty then, and not just left out.
 */
export const getBilledLine = ({ billItem, paymentType }: RoomBooking) =>
  paymentTypeIsBill(paymentType) && billItem?.billRef !== '' ? billItem : undefined;

interface BookingPriceChange {
  bookingOld: RoomBooking;
  bookingUpdated: RoomBooking;
  intl: IntlShape;
  /** What came back for it. Other servers don't tell. */
  refund?: Refund | null;
}

/** How much more, or less, a booking costs after a change; nothing when the price stayed. */
export function getPriceDifferenceLabel({
  bookingOld,
  bookingUpdated,
  intl,
}: BookingPriceChange): { amount: number; label: string } | undefined {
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

/** Parts that are missing before count as 0; parts that are missing now tell of no change. */
const getDifference = (now: number | undefined, before = 0) => (now === undefined ? 0 : now - before);

const getAbsolute = (amount: number | undefined) => amount && Math.abs(amount);

export function displayAlertSuccessBookingEdit(change: BookingPriceChange): void {
  const { bookingUpdated, intl, refund } = change;
  const { billItem, paymentType } = bookingUpdated;
  // What is paid outside of the app is neither charged nor given back here.
  const difference = paymentTypeIsExternal(paymentType) ? undefined : getPriceDifferenceLabel(change);
  // What an invoice charges may not be paid yet.
  const isLessBilled = paymentTypeIsBill(paymentType) && difference !== undefined && difference.amount < 0;
  if (!difference || isLessBilled) {
    const text = intl.formatMessage({ id: 'suite-alerts-success-booking-edit', defaultMessage: 'Booking changed.' });
    const refunded = isLessBilled && getRefundSentence({ currencyCode: billItem?.currencyCode, intl, refund });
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
