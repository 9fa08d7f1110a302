import { useIntl } from 'react-intl';
import { formatDuration } from '@/data/dates/durations';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { join } from '@/data/texts/texts';
import { getClosedDayText } from '@/features/bookings/rules/closedDayText';
import { BookingDatePicker } from '@/features/bookings/sections/BookingDatePicker';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getBookingRange, type LockedTimes } from '../rules/bookingEdit';
import { type BookingRange, getBookingLimits, getRangeOnDay } from '../rules/bookingRange';
import { getRoomBookingTimeEditingNotice } from '../rules/refundPolicy';
import { BookingTimeRange } from './BookingTimeRange';

interface SectionBookingTimeChangeProps {
  booking: RoomBooking;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
  locks: LockedTimes;
  range: BookingRange;
  /** Whether the location is open on the selected day. */
  isDayValid: boolean;
  /** Price difference that the booker pays or gets back. */
  textPrice?: string;
  onChange: (range: BookingRange) => void;
}

/** Fields for the day and time of an existing booking, disabled as far as they are locked. */
export function SectionBookingTimeChange({
  booking,
  membership,
  organization,
  room,
  locks,
  range,
  isDayValid,
  textPrice,
  onChange,
}: SectionBookingTimeChangeProps) {
  const { isLengthLocked, isOver, isStartLocked } = locks;
  const { roomBookingPeriod, timezoneId } = organization;
  const intl = useIntl();
  const stored = getBookingRange(booking);
  const length = stored.to - stored.from;
  const limits = getBookingLimits({ membership, organization, room }, range.from);
  const duration = formatDuration(intl, range.to - range.from);
  const textLength = join(
    [intl.formatMessage({ defaultMessage: 'The selected duration is {duration}.' }, { duration }), textPrice],
    ' ',
  );
  useAnnouncementOnChange(textLength);
  const textLimits =
    !limits.isAdmin && getRoomBookingTimeEditingNotice({ bookingRefundThreshold: room.bookingRefundThreshold, intl });

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Time' })}
      footer={join([textLength, textLimits], textPrice ? '\n\n' : ' ')}
      footerError={!isDayValid && getClosedDayText(intl)}
    >
      <BookingDatePicker
        date={getDateObjectFromInTimezone({ date: range.from, timezoneId })}
        period={roomBookingPeriod}
        isDisabled={isStartLocked}
        onChange={(day) => onChange(getRangeOnDay(range, day, { length, membership, organization, room }))}
      />
      <BookingTimeRange
        range={range}
        limits={isLengthLocked ? { ...limits, minimum: length, maximum: length } : limits}
        room={room}
        organization={organization}
        isStartDisabled={isStartLocked}
        isEndDisabled={isOver || isLengthLocked}
        earliestEnd={isStartLocked && !limits.isAdmin ? stored.to : undefined}
        onChange={onChange}
      />
    </SectionGroup>
  );
}
