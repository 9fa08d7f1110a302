import { getDateTimeObject, getUtcFromDateObject } from '@/data/dates/dates';
import { getTimezoneGMTByOffset, getTimezoneOffset } from '@/data/dates/timeZones';

/** Hour labels are formatted in UTC, so that they don't depend on the device's time zone. */
export const TIMEZONE_UTC = 'UTC';

/** Returns a timestamp with this time in UTC. */
export const getOrganizationTimeFromTimestamp = (hours: number, minutes: number) =>
  getUtcFromDateObject(getDateTimeObject(1970, 0, 1, hours, minutes));

/** Formats the time zone, such as "GMT +01:00". Contains both offsets if clocks change during the week. */
export function getGMT({
  axisXItems,
  timezoneId,
}: {
  axisXItems: { scheduleFromMsec: number; scheduleUntilMsec: number }[];
  timezoneId: string;
}): string | undefined {
  const [first, last] = [axisXItems[0], axisXItems.at(-1)];
  if (!first || !last) return undefined;
  const [from, until] = [first.scheduleFromMsec, last.scheduleUntilMsec].map((date) =>
    getTimezoneGMTByOffset(getTimezoneOffset({ date, timezoneId })),
  );
  return from === until ? `GMT ${from}` : `GMT ${from} ${until}`;
}
