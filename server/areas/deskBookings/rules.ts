import { getResourceIsAssignedToMe } from '@/data/access/access';
import * as exceptions from '@/data/api/exceptions';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Organization } from '@/data/records/organization';
import { getDayUnavailableReason } from '@/features/desks/rules/dayUnavailableReason';
import { findOrganization, getMembership, type RequestContext } from '../../access';
import { isQuantity } from '../../fields';
import { parseDate } from '../../records';
import { RequestError } from '../../requestError';
import { withCompaniesAssignedAt } from '../../resources';
import { isDeskVisible } from '../desks/access';

/* Rules for booking seats at a desk. */

export type BookedDates = Pick<DeskBooking, 'endDate' | 'startDate'>;

export function parseSeats(seats: unknown): number {
  if (isQuantity(seats)) return seats;
  throw new RequestError(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no number of seats.');
}

/** Returns the start and end of the day at the location that contains the given time. */
export function parseDay(sent: unknown, { timezoneId }: Organization): BookedDates {
  const date = parseDate(sent);
  if (!date) throw new RequestError(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no date.');
  const day = { dateObject: getDateObjectFromInTimezone({ date, timezoneId }), timezoneId };
  return {
    startDate: new Date(getDateStartInTimezone(day)).toISOString(),
    endDate: new Date(getDateEndInTimezone(day)).toISOString(),
  };
}

/**
 * Throws unless the user of the booking can use the desk on that day, even if an administrator books it. If a company's
 * plan starts or ends during the day, its members can use the company's desks all day.
 */
export function assertCanBook(
  { data }: RequestContext,
  desk: Desk,
  { startDate, endDate }: BookedDates,
  userRef: string,
) {
  const booker = { data, viewer: data.accounts.find((account) => account.userRef === userRef) };
  const membership = getMembership(booker, desk.organizationRef);
  const day = [Date.parse(startDate), Date.parse(endDate)] as const;
  const resource = withCompaniesAssignedAt(data, desk, ...day);
  const isOthersOffice = desk.type === DESK_TYPE_OFFICE && !getResourceIsAssignedToMe({ membership, resource });
  if (isOthersOffice || !isDeskVisible(booker, desk, ...day))
    throw new RequestError(exceptions.EXCEPTION_USER_HAS_NO_PERMISSION, 'The desk is for others.');
}

const errorTypes = {
  past: exceptions.EXCEPTION_BOOKING_PAST_DATE,
  over: exceptions.EXCEPTION_BOOKING_PAST_DATE,
  closed: exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE,
  tooFar: exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD,
};

/** Throws unless the day can be booked and has enough free seats. Administrators can book any time ahead. */
export function assertSeatsAvailable(
  context: RequestContext,
  desk: Desk,
  { startDate, endDate, seats }: BookedDates & { seats: number },
) {
  const organization = findOrganization(context, desk.organizationRef);
  const viewerAndLocation = { membership: getMembership(context, organization.id), organization };
  const date = getDateObjectFromInTimezone({ date: startDate, timezoneId: organization.timezoneId });
  const reason = getDayUnavailableReason(viewerAndLocation, date, Date.now());
  if (reason) throw new RequestError(errorTypes[reason], 'Desks cannot be booked for that day.');

  const taken = context.data.deskBookings
    .filter(
      (other) =>
        other.deskRef === desk.id && !other.deleteDate && other.startDate < endDate && other.endDate > startDate,
    )
    .reduce((sum, other) => sum + other.seats, 0);
  if (taken + seats > desk.seats)
    throw new RequestError(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
}
