import type { IntlShape } from 'react-intl';

/** Durations in milliseconds. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
/** Calendar days can be an hour longer or shorter. For dates, use `addDays`. */
export const DAY = 24 * HOUR;

const MINUTES_PER_HOUR = 60;
const MINUTES_PER_DAY = 24 * MINUTES_PER_HOUR;

const format = (intl: IntlShape, value: number, unit: 'day' | 'hour' | 'minute') =>
  intl.formatNumber(value, { style: 'unit', unit, unitDisplay: 'long' });

const getMinutes = (milliseconds: number) => Math.round(Math.abs(milliseconds) / MINUTE);

/** Formats a duration to the minute, such as "1 hour 30 minutes". */
export function formatDuration(intl: IntlShape, milliseconds: number): string {
  const total = getMinutes(milliseconds);
  const hours = Math.floor(total / MINUTES_PER_HOUR);
  const minutes = total % MINUTES_PER_HOUR;
  if (hours === 0) return format(intl, minutes, 'minute');
  if (minutes === 0) return format(intl, hours, 'hour');
  return `${format(intl, hours, 'hour')} ${format(intl, minutes, 'minute')}`;
}

/** Formats a duration in its largest unit, such as "2 days". */
export function formatDurationRounded(intl: IntlShape, milliseconds: number): string {
  const minutes = getMinutes(milliseconds);
  if (minutes < MINUTES_PER_HOUR) return format(intl, minutes, 'minute');
  const hours = Math.round(minutes / MINUTES_PER_HOUR);
  return hours < 24 ? format(intl, hours, 'hour') : format(intl, Math.round(minutes / MINUTES_PER_DAY), 'day');
}
