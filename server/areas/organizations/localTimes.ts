import { getDateFromDateObject, getDateTimeObjectInTimezone, getTimestamp, type Instant } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Data } from '../../data/data';

/**
 * Called after a location has changed its time zone. Current and upcoming records keep their local time: a booking at 2
 * PM stays at 2 PM. Events imported from Google Calendar keep their absolute time.
 */
export function preserveLocalTimes(data: Data, { id, timezoneId }: Organization, formerTimezoneId: string) {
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
