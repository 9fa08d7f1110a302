import * as exceptions from '@/data/api/exceptions';
import { getResourceIsAssignedToMe } from '@/data/helpers/access';
import { getDateQuerystring } from '@/data/helpers/dates';
import {
  getDateEndInTimezone,
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getTimestamp,
  type Instant,
} from '@/data/helpers/timeZones';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Organization } from '@/data/records/organization';
import { isBookingDateLimitExceed } from '@/features/bookings/rules/bookingPeriod';
import { isSchedulePublicDateDisabled } from '@/features/bookings/rules/schedule';
import { type Asking, findOrganization, getMembership, isAdministrator } from '../../access';
import { Refusal } from '../../refusal';
import { isDeskVisible } from '../desks/access';

/*
 * Who may book seats at a desk, and for which day.
 */

export type BookedDay = Pick<DeskBooking, 'endDate' | 'startDate'>;

export function readSeats(seats: unknown): number {
  if (Number.isInteger(seats) && Number(seats) > 0) return Number(seats);
  throw new Refusal(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no number of seats.');
}

/** The whole day at the location on which an instant falls. */
export function readDay(sent: unknown, { timezoneId }: Organization): BookedDay {
  const date = getTimestamp(sent as Instant);
  if (!date) throw new Refusal(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no date.');
  const day = { dateObject: getDateObjectFromInTimezone({ date, timezoneId }), timezoneId };
  return {
    startDate: new Date(getDateStartInTimezone(day)).toISOString(),
    endDate: new Date(getDateEndInTimezone(day)).toISOString(),
  };
}

/** The desk has to be open to whoever will sit there, whoever books it for them. */
export function checkBooker({ data }: Asking, desk: Desk, userRef: string) {
  const booker = { data, viewer: data.accounts.find((account) => account.userRef === userRef) };
  const membership = getMembership(booker, desk.organizationRef);
  const isOthersOffice = desk.type === DESK_TYPE_OFFICE && !getResourceIsAssignedToMe({ membership, resource: desk });
  if (isOthersOffice || !isDeskVisible(booker, desk))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_BOOKER_INVALID, 'The desk is for others.');
}

/** Whether so many seats are free on a day that can be booked. Administrators book as far ahead as they like. */
export function checkDay(asking: Asking, desk: Desk, { startDate, endDate, seats }: BookedDay & { seats: number }) {
  const organization = findOrganization(asking, desk.organizationRef);
  const getDay = (date: Instant) => getDateObjectFromInTimezone({ date, timezoneId: organization.timezoneId });
  const [dateObject, dateStartObject] = [getDay(startDate), getDay(Date.now())];

  if (getDateQuerystring(dateObject) < getDateQuerystring(dateStartObject))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_PAST_DATE, 'That day is over.');
  if (isSchedulePublicDateDisabled(organization, getMembership(asking, organization.id), dateObject))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE, 'The location is closed on that day.');
  const isTooFar = isBookingDateLimitExceed({ dateObject, dateStartObject, period: organization.deskBookingPeriod });
  if (isTooFar && !isAdministrator(asking, organization.id))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD, 'That day is too far ahead.');

  const taken = asking.data.deskBookings
    .filter(
      (other) =>
        other.deskRef === desk.id && !other.deleteDate && other.startDate < endDate && other.endDate > startDate,
    )
    .reduce((sum, other) => sum + other.seats, 0);
  if (taken + seats > desk.seats) throw new Refusal(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
}
