import { useIntl } from 'react-intl';
import { formatTime, getTimeConfig } from '@/data/dates/dateFormats';
import { getTimezoneOffset } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { type BookingLimits, type BookingRange, getRangeForEnd, getRangeForStart } from '../rules/bookingRange';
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
  /** The end can't come before this instant. */
  earliestEnd?: number;
}

/** When a booking starts and ends, on its day and within what the room allows. */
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
  // In the night when clocks go back an hour comes twice: only the zone's name tells which one is meant.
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
          onChange={(from) => onChange(getRangeForStart(range, from, limits))}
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
          onChange={(to) => onChange(getRangeForEnd(range, to, limits, isStartDisabled))}
        />
      }
    />
  );
}
