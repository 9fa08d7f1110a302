import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { isBeyondBookingPeriod } from '@/features/bookings/rules/bookingPeriod';
import { isSchedulePublicDateDisabled } from '@/features/bookings/rules/schedule';

/** Whether the location is closed to the viewer on the day of a timestamp. */
export function isRoomBookingDateDisabled({
  membership,
  organization,
  timestamp,
}: {
  membership: Partial<Membership> | undefined;
  organization: Organization;
  timestamp: number;
}): boolean {
  const day = getDateObjectFromInTimezone({ date: timestamp, timezoneId: organization.timezoneId });
  return isSchedulePublicDateDisabled(organization, membership, day);
}

/** Whether the day of a timestamp is after the period in which members can book rooms. */
export function isRoomBookingDateLimitExceed(
  { roomBookingPeriod, timezoneId }: Organization,
  { dateMsec, nowTimestamp }: { dateMsec: number; nowTimestamp: number },
): boolean {
  return isBeyondBookingPeriod({
    dateObject: getDateObjectFromInTimezone({ date: dateMsec, timezoneId }),
    dateStartObject: getDateObjectFromInTimezone({ date: nowTimestamp, timezoneId }),
    period: roomBookingPeriod,
  });
}
