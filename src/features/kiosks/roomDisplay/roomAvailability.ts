import type { IntlShape } from 'react-intl';
import { formatDateTimeRelative } from '@/data/dates/dateFormats';
import { formatDuration, HOUR, MINUTE } from '@/data/dates/durations';
import { getTimestamp, isDatesEqual } from '@/data/dates/timeZones';
import type { Room, RoomBusyInterval } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { checkInMinutes } from '@/data/records/roomIntervals';
import { getBusyInterval, getOpeningHoursOfDay } from './busyInterval';
import type { RoomDisplayState } from './createRoomDisplay';

/** The room can be booked, and nobody is in it. */
export const AVAILABILITY_STATUS_FREE = 'AVAILABILITY_STATUS_FREE';
/** It is taken, and will be free within the hour. */
export const AVAILABILITY_STATUS_SOON = 'AVAILABILITY_STATUS_SOON';
export const AVAILABILITY_STATUS_BUSY = 'AVAILABILITY_STATUS_BUSY';
/** The location is closed. */
export const AVAILABILITY_STATUS_UNAVAILABLE = 'AVAILABILITY_STATUS_UNAVAILABLE';

export type AvailabilityStatus =
  | typeof AVAILABILITY_STATUS_FREE
  | typeof AVAILABILITY_STATUS_SOON
  | typeof AVAILABILITY_STATUS_BUSY
  | typeof AVAILABILITY_STATUS_UNAVAILABLE;

/** Time in milliseconds. Without a response for this long, the display says that loading the bookings has failed. */
const LOADING_TIME = 15_000;

interface RoomDayState {
  bookingDayIsDisabled: boolean;
  nowTimestamp: number;
  roomAvailableFromTimestamp: number;
  roomAvailableUntilTimestamp: number;
  /** Without them nobody can say that the room is free. */
  areBookingsKnown?: boolean;
  isLoading?: boolean;
  /** When the room is taken now, or next. */
  availability?: RoomBusyInterval;
}

/** What a passer-by wants to know of a room, in one line and one colour. */
export function getRoomAvailability(
  {
    areBookingsKnown = true,
    availability,
    bookingDayIsDisabled,
    isLoading = false,
    nowTimestamp: now,
    roomAvailableFromTimestamp: opens,
    roomAvailableUntilTimestamp: closes,
  }: RoomDayState,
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
 * What the display says of its room. The server tells when the room is taken next; once that time is over, the bookings
 * that the display holds tell it, for as long as there is no connection. They are those of one day: on the next, they tell
 * nothing.
 */
export function getDisplayedAvailability(
  { bookingsDate, requestDate, organization, room, roomBookings }: Omit<RoomDisplayState, 'nowDate'>,
  now: number,
  intl: IntlShape,
) {
  const day = getOpeningHoursOfDay(organization, now);
  // Before the opening it matters who has the room from then on.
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

/** The booking that runs, and the one after it. They come in their order. */
export function getCurrentAndNext<Booking extends BookingTimes>(
  roomBookings: Booking[],
  now: number,
): { current?: Booking; next?: Booking } {
  const [first, second] = roomBookings.filter(({ dateEnd }) => getTimestamp(dateEnd) > now);
  return first && getTimestamp(first.dateStart) <= now ? { current: first, next: second } : { next: first };
}

const convertFromCheckInIntervalToMin = (interval: string | undefined) => checkInMinutes[interval ?? ''] ?? 0;

/** Whether a booking is so near that people may check in to it. */
export const isRoomBookingInCheckInInterval = (room: Room, { dateStart }: BookingTimes, now: number) =>
  getTimestamp(dateStart) < now + convertFromCheckInIntervalToMin(room.bookingCheckInInterval) * MINUTE;
