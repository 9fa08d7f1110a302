import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { getTimestamp } from '@/data/dates/timeZones';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking, RoomBookingRequest } from '@/data/records/roomBooking';
import { parseNumberFromString } from '@/data/texts/numbers';
import type { BookingPriceFields } from '@/features/bookings/rules/bookingCost';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { isMembershipCanChangeBookingDuration } from './bookingChanges';
import { getBookingPrices, type PriceEstimate } from './bookingEditPrice';
import type { BookingRange } from './bookingRange';

export const getBookingRange = ({ dateStart, dateEnd }: RoomBooking): BookingRange => ({
  from: getTimestamp(dateStart),
  to: getTimestamp(dateEnd),
});

/** What of a booking's times stays as it is. */
export interface BookingLocks {
  /** The booking has ended. */
  isOver: boolean;
  isStartLocked: boolean;
  /** The booking can only be moved as a whole. */
  isLengthLocked: boolean;
}

export function getBookingLocks({
  booking,
  membership,
  now,
  organization,
  room,
  userRef,
}: {
  booking: RoomBooking;
  membership: Partial<Membership> | undefined;
  now: number;
  organization: Pick<Organization, 'creditsEnabled'>;
  room: Room;
  userRef: string | undefined;
}): BookingLocks {
  const { from, to } = getBookingRange(booking);
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const isOver = to < now;
  return {
    isOver,
    isStartLocked: isOver || (!isAdmin && isRefundThresholdPassed(room.bookingRefundThreshold, from, now)),
    isLengthLocked: !isMembershipCanChangeBookingDuration({
      bookingDurationOriginal: to - from,
      booking,
      membership,
      organization,
      room,
      userRef,
    }),
  };
}

export interface BookingFormValues extends BookingPriceFields {
  title: string;
  memo: string;
  /** Ids of the invited people. */
  attendees: string[];
  range: BookingRange;
}

/** What the fields hold at first. */
export const getBookingFormValues = (booking: RoomBooking): BookingFormValues => ({
  title: booking.title ?? '',
  memo: booking.memo ?? '',
  attendees: booking.attendees?.flatMap(({ user }) => user?.id ?? []) ?? [],
  range: getBookingRange(booking),
  ...getBookingPrices(booking),
});

/** What is sent for an edited booking. Administrators name its price, members the one that they saw. */
export function getBookingUpdate(
  booking: RoomBooking,
  { attendees, memo, priceCredits, priceMoney, range, title }: BookingFormValues,
  { isAdmin, estimate }: { isAdmin: boolean; estimate: PriceEstimate },
) {
  const sent: RoomBookingRequest = {
    ...booking,
    attendees: attendees.map((id) => ({ user: { id } })),
    dateStart: range.from,
    dateEnd: range.to,
    memo,
    title,
  };
  return {
    bookingId: booking.id,
    booking: sent,
    ...(isAdmin
      ? { priceCredits: parseNumberFromString(priceCredits), priceMoney: parseNumberFromString(priceMoney) }
      : { price: { creditsAmount: estimate.credits, moneyAmount: estimate.money } }),
  };
}
