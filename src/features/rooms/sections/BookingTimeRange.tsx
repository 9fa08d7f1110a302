import { useIntl } from 'react-intl';
import { formatTime, getTimeConfig } from '@/data/dates/dateFormats';
import { getTimezoneOffset } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { type BookingLimits, type BookingRange, getRangeWithEnd, getRangeWithStart } from '../rules/bookingRange';
import { TimePicker } from './TimePicker';
import { TimeRangeWrapper } from './TimeRangeWrapper';

interface BookingTimeRangeProps {
  range: BookingRange;
  limits: BookingLimits;
  room: Room;
  organization: Organization;
  onChange: (range: BookingRange) => void;
  isStartDisabled?: boolean;
  isEndDisabled?: boolean;
  /** Earliest end that can be selected. Defaults to the minimum duration after the start. */
  earliestEnd?: number;
}

/** Start and end of a booking. The options are limited to its day and the booking rules of the room. */
export function BookingTimeRange({
  range,
  limits,
  room,
  organization,
  onChange,
  isStartDisabled = false,
  isEndDisabled = false,
  earliestEnd,
}: BookingTimeRangeProps) {
  const intl = useIntl();
  const { timezoneId } = organization;
  const isClockChanged =
    getTimezoneOffset({ date: limits.opening, timezoneId }) !== getTimezoneOffset({ date: limits.closing, timezoneId });
  const config = getTimeConfig(timezoneId);
  // When clocks are set back, an hour is repeated. Only the name of the time zone distinguishes both.
  const format = (date: number) =>
    isClockChanged ? intl.formatDate(date, { ...config, timeZoneName: 'short' }) : formatTime(intl, date, config);
  const clock = { minuteInterval: room.bookingStepMinutes, format };
  return (
    <TimeRangeWrapper
      iconLeftNameAndroid="access-time"
      isZoneNamed={[range.from, range.to].some((date) => format(date) !== intl.formatDate(date, config))}
      childStarts={
        <TimePicker
          {...clock}
          label={intl.formatMessage({ defaultMessage: 'Start' })}
          date={range.from}
          minimumTime={limits.opening}
          maximumTime={limits.closing - limits.minimum}
          isDisabled={isStartDisabled || limits.isWholeDay}
          onChange={(from) => onChange(getRangeWithStart(range, from, limits))}
        />
      }
      childEnds={
        <TimePicker
          {...clock}
          label={intl.formatMessage({ defaultMessage: 'End' })}
          date={range.to}
          minimumTime={earliestEnd ?? range.from + limits.minimum}
          maximumTime={Math.min(range.from + limits.maximum, limits.closing)}
          isDisabled={isEndDisabled || limits.isWholeDay}
          onChange={(to) => onChange(getRangeWithEnd(range, to, limits, isStartDisabled))}
        />
      }
    />
  );
}
