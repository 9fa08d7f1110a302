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
import { getBookingPriceFields, type PriceEstimate } from './bookingEditPrice';
import type { BookingRange } from './bookingRange';

export const getBookingRange = ({ dateStart, dateEnd }: RoomBooking): BookingRange => ({
  from: getTimestamp(dateStart),
  to: getTimestamp(dateEnd),
});

/** Times of a booking that can't be edited. */
export interface LockedTimes {
  isOver: boolean;
  isStartLocked: boolean;
  /** Whether the duration is fixed, so that the booking can only be moved. */
  isLengthLocked: boolean;
}

export function getLockedTimes({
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
}): LockedTimes {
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
  /** User ids of the attendees. */
  attendees: string[];
  range: BookingRange;
}

export const getBookingFormValues = (booking: RoomBooking): BookingFormValues => ({
  title: booking.title ?? '',
  memo: booking.memo ?? '',
  attendees: booking.attendees?.flatMap(({ user }) => user?.id ?? []) ?? [],
  range: getBookingRange(booking),
  ...getBookingPriceFields(booking),
});

/** Returns the arguments of the update request, with the price that was entered by an admin or shown to a member. */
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
