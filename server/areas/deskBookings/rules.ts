import * as exceptions from '@/data/api/exceptions';
import { getResourceIsAssignedToMe } from '@/data/helpers/access';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/helpers/timeZones';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Organization } from '@/data/records/organization';
import { getDeskDayRefusal } from '@/features/desks/rules/deskDay';
import { type Asking, findOrganization, getMembership } from '../../access';
import { isQuantity } from '../../fields';
import { readDate } from '../../records';
import { Refusal } from '../../refusal';
import { asHeldAt } from '../../resources';
import { isDeskVisible } from '../desks/access';

/*
 * Who may book seats at a desk, and for which day.
 */

export type BookedDay = Pick<DeskBooking, 'endDate' | 'startDate'>;

export function readSeats(seats: unknown): number {
  if (isQuantity(seats)) return seats;
  throw new Refusal(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no number of seats.');
}

/** The whole day at the location on which an instant falls. */
export function readDay(sent: unknown, { timezoneId }: Organization): BookedDay {
  const date = readDate(sent);
  if (!date) throw new Refusal(exceptions.EXCEPTION_BOOKING_INVALID, 'That is no date.');
  const day = { dateObject: getDateObjectFromInTimezone({ date, timezoneId }), timezoneId };
  return {
    startDate: new Date(getDateStartInTimezone(day)).toISOString(),
    endDate: new Date(getDateEndInTimezone(day)).toISOString(),
  };
}

/**
 * The desk has to be open on that day to whoever will sit there, whoever books it for them. A company that moves in at
 * noon has it for the whole day.
 */
export function checkBooker({ data }: Asking, desk: Desk, { startDate, endDate }: BookedDay, userRef: string) {
  const booker = { data, viewer: data.accounts.find((account) => account.userRef === userRef) };
  const membership = getMembership(booker, desk.organizationRef);
  const day = [Date.parse(startDate), Date.parse(endDate)] as const;
  const resource = asHeldAt(data, desk, ...day);
  const isOthersOffice = desk.type === DESK_TYPE_OFFICE && !getResourceIsAssignedToMe({ membership, resource });
  if (isOthersOffice || !isDeskVisible(booker, desk, ...day))
    throw new Refusal(exceptions.EXCEPTION_USER_HAS_NO_PERMISSION, 'The desk is for others.');
}

const refusalTypes = {
  past: exceptions.EXCEPTION_BOOKING_PAST_DATE,
  over: exceptions.EXCEPTION_BOOKING_PAST_DATE,
  closed: exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE,
  tooFar: exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD,
};

/** Whether so many seats are free on a day that can be booked. Administrators book as far ahead as they like. */
export function checkDay(asking: Asking, desk: Desk, { startDate, endDate, seats }: BookedDay & { seats: number }) {
  const organization = findOrganization(asking, desk.organizationRef);
  const viewed = { membership: getMembership(asking, organization.id), organization };
  const date = getDateObjectFromInTimezone({ date: startDate, timezoneId: organization.timezoneId });
  const refusal = getDeskDayRefusal(viewed, date, Date.now());
  if (refusal) throw new Refusal(refusalTypes[refusal], 'Desks cannot be booked for that day.');

  const taken = asking.data.deskBookings
    .filter(
      (other) =>
        other.deskRef === desk.id && !other.deleteDate && other.startDate < endDate && other.endDate > startDate,
    )
    .reduce((sum, other) => sum + other.seats, 0);
  if (taken + seats > desk.seats) throw new Refusal(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
}
