import { getDateTimeObject, getUtcFromDateObject } from '@/data/dates/dates';
import { getTimezoneGMTByOffset, getTimezoneOffset } from '@/data/dates/timeZones';

/** Hour labels are formatted in this zone, so that the location's hours show as they are wherever the device is. */
export const TIMEZONE_UTC = 'UTC';

/** The instant that shows this time in UTC. */
export const getOrganizationTimeFromTimestamp = (hours: number, minutes: number) =>
  getUtcFromDateObject(getDateTimeObject(1970, 0, 1, hours, minutes));

/** "GMT +01:00", or both offsets of a week in which clocks change. */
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
