import type { IntlShape } from 'react-intl';
import { formatDateTimeRelative } from '@/data/dates/dateFormats';
import { formatDuration, HOUR, MINUTE } from '@/data/dates/durations';
import { getTimestamp, isDatesEqual } from '@/data/dates/timeZones';
import type { Room, RoomBusyInterval } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { checkInMinutes } from '@/data/records/roomIntervals';
import { getBusyInterval, getOpeningHoursToday } from './busyInterval';
import type { RoomDisplayState } from './createRoomDisplayStore';

/** The location is open, and the room isn't booked now. */
export const AVAILABILITY_STATUS_FREE = 'AVAILABILITY_STATUS_FREE';
/** The room is booked, but will be free within an hour. */
export const AVAILABILITY_STATUS_SOON = 'AVAILABILITY_STATUS_SOON';
export const AVAILABILITY_STATUS_BUSY = 'AVAILABILITY_STATUS_BUSY';
/** The location is closed, or the bookings are unknown. */
export const AVAILABILITY_STATUS_UNAVAILABLE = 'AVAILABILITY_STATUS_UNAVAILABLE';

export type AvailabilityStatus =
  | typeof AVAILABILITY_STATUS_FREE
  | typeof AVAILABILITY_STATUS_SOON
  | typeof AVAILABILITY_STATUS_BUSY
  | typeof AVAILABILITY_STATUS_UNAVAILABLE;

/** How long to wait for the bookings before showing an error, in milliseconds. */
const LOADING_TIME = 15_000;

interface RoomAvailabilityOptions {
  bookingDayIsDisabled: boolean;
  nowTimestamp: number;
  roomAvailableFromTimestamp: number;
  roomAvailableUntilTimestamp: number;
  /** Whether the bookings are loaded. Otherwise, the room may not be free. */
  areBookingsKnown?: boolean;
  isLoading?: boolean;
  /** Current or next time at which the room is booked. */
  availability?: RoomBusyInterval;
}

/** Returns the label of a room's availability, and the status that determines the colour of the display. */
export function getRoomAvailability(
  {
    areBookingsKnown = true,
    availability,
    bookingDayIsDisabled,
    isLoading = false,
    nowTimestamp: now,
    roomAvailableFromTimestamp: opens,
    roomAvailableUntilTimestamp: closes,
  }: RoomAvailabilityOptions,
  intl: IntlShape,
): { status: AvailabilityStatus; label: string } {
  const unavailable = intl.formatMessage({ defaultMessage: 'Unavailable' });
  const getFrom = (date: number) =>
    intl.formatMessage({ defaultMessage: 'Available {time}' }, { time: formatDateTimeRelative(intl, date, now) });

  if (bookingDayIsDisabled || now >= closes) return { status: AVAILABILITY_STATUS_UNAVAILABLE, label: unavailable };

  if (!areBookingsKnown)
    return {
      status: AVAILABILITY_STATUS_UNAVAILABLE,
      label: isLoading
        ? intl.formatMessage({ defaultMessage: 'Loading' })
        : intl.formatMessage({ defaultMessage: "Couldn't check availability." }),
    };

  const start = availability ? getTimestamp(availability.startDate) : closes;
  const end = availability ? getTimestamp(availability.endDate) : closes;
  const isTaken = (instant: number) => start <= instant && end > instant;
  if (now < opens) {
    const free = isTaken(opens) ? end : opens;
    return { status: AVAILABILITY_STATUS_UNAVAILABLE, label: free < closes ? getFrom(free) : unavailable };
  }
  if (!isTaken(now)) {
    const time = formatDuration(intl, Math.max((end > now ? start : closes) - now, MINUTE));
    return {
      status: AVAILABILITY_STATUS_FREE,
      label: intl.formatMessage({ defaultMessage: 'Available for {time}' }, { time }),
    };
  }
  if (end >= closes) return { status: AVAILABILITY_STATUS_BUSY, label: unavailable };
  if (end - now < HOUR) return { status: AVAILABILITY_STATUS_SOON, label: getFrom(end) };
  return {
    status: AVAILABILITY_STATUS_BUSY,
    label: intl.formatMessage({ defaultMessage: 'Unavailable for {time}' }, { time: formatDuration(intl, end - now) }),
  };
}

/**
 * Returns the availability of a room. The server sends the current or next booked interval with the room. Once that
 * interval has ended, such as while there is no connection, the loaded bookings are used instead. They are only valid
 * for one day.
 */
export function getDisplayedAvailability(
  { bookingsDate, requestDate, organization, room, roomBookings }: Omit<RoomDisplayState, 'nowDate'>,
  now: number,
  intl: IntlShape,
) {
  const day = getOpeningHoursToday(organization, now);
  // Before opening time, check whether the room is booked at opening time.
  const instant = Math.max(now, day.roomAvailableFromTimestamp);
  const isCurrent = room.availability && getTimestamp(room.availability.endDate) > instant;
  const availability = isCurrent
    ? room.availability!
    : getBusyInterval(roomBookings, instant, day.roomAvailableUntilTimestamp);
  const areBookingsKnown = isDatesEqual({
    dateLeft: bookingsDate,
    dateRight: now,
    timezoneId: organization.timezoneId,
  });
  const isLoading = now - requestDate < LOADING_TIME;
  return getRoomAvailability({ ...day, areBookingsKnown, availability, isLoading, nowTimestamp: now }, intl);
}

type BookingTimes = Pick<RoomBooking, 'dateStart' | 'dateEnd'>;

/** Returns the current and the next booking. The bookings must be sorted by start. */
export function getCurrentAndNextBooking<Booking extends BookingTimes>(
  roomBookings: Booking[],
  now: number,
): { current?: Booking; next?: Booking } {
  const [first, second] = roomBookings.filter(({ dateEnd }) => getTimestamp(dateEnd) > now);
  return first && getTimestamp(first.dateStart) <= now ? { current: first, next: second } : { next: first };
}

const convertFromCheckInIntervalToMin = (interval: string | undefined) => checkInMinutes[interval ?? ''] ?? 0;

/** Whether check-in for a booking has opened. */
export const isRoomBookingInCheckInInterval = (room: Room, { dateStart }: BookingTimes, now: number) =>
  getTimestamp(dateStart) < now + convertFromCheckInIntervalToMin(room.bookingCheckInInterval) * MINUTE;
