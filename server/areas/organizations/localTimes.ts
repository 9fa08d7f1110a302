import { getDateFromDateObject, getDateTimeObjectInTimezone, getTimestamp, type Instant } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Data } from '../../data/data';

/**
 * After a location has moved to another time zone: what is not over stays at the time that clocks show there. A booking
 * at 2 PM is one at 2 PM, and a desk is booked for the same day. Google's calendar says when its own events are.
 */
export function keepLocalTimes(data: Data, { id, timezoneId }: Organization, formerTimezoneId: string) {
  const move = (date: Instant) =>
    new Date(
      getDateFromDateObject({
        date: getDateTimeObjectInTimezone({ date, timezoneId: formerTimezoneId }),
        timezoneId,
      }),
    ).toISOString();
  const isAhead = ({ organizationRef }: { organizationRef: string }, end: string) =>
    organizationRef === id && getTimestamp(end) > Date.now();

  for (const booking of data.roomBookings)
    if (isAhead(booking, booking.dateEnd) && !booking.isGCalImported)
      Object.assign(booking, { dateStart: move(booking.dateStart), dateEnd: move(booking.dateEnd) });
  for (const record of [...data.deskBookings, ...data.events])
    if (isAhead(record, record.endDate))
      Object.assign(record, { startDate: move(record.startDate), endDate: move(record.endDate) });
  for (const visit of data.visits) if (isAhead(visit, visit.date)) visit.date = move(visit.date);
}
