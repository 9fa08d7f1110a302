import type { IntlShape } from 'react-intl';
import { formatDurationRounded, MINUTE } from '@/data/dates/durations';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  autoReleaseMinutes,
  BOOKING_DURATION_MINUTES_ARRAY,
  checkInMinutes,
  roomPreparationMinutes,
} from '@/data/records/roomIntervals';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { isBookerOrAttendee } from './permissions';

const formatMinutes = (intl: IntlShape, minutes: number) => formatDurationRounded(intl, minutes * MINUTE);

/** Formats a duration, such as "45 minutes" or "8 hours". Undefined for durations that rooms don't offer. */
export const getRoomBookingTimeLabel = (intl: IntlShape, minutes: number) =>
  BOOKING_DURATION_MINUTES_ARRAY.includes(minutes) ? formatMinutes(intl, minutes) : undefined;

const createMinutesLabelGetter =
  (minutesByName: Record<string, number>) =>
  (intl: IntlShape, name: string | undefined): string | undefined => {
    const minutes = minutesByName[name ?? ''];
    if (minutes === 0) return intl.formatMessage({ defaultMessage: 'None' });
    return minutes === undefined ? undefined : formatMinutes(intl, minutes);
  };

export const getRoomPreparationTimeIntervalLabel = createMinutesLabelGetter(roomPreparationMinutes);
export const getRoomBookingAutoReleaseTimeIntervalLabel = createMinutesLabelGetter(autoReleaseMinutes);
export const getRoomBookingCheckInTimeIntervalLabel = createMinutesLabelGetter(checkInMinutes);

/** Returns the text of a booking in the calendar: "My Booking", or the name of the booker. */
export function getRoomBookingText({
  intl,
  roomBooking,
  userRef,
}: {
  intl: IntlShape;
  roomBooking: Pick<RoomBooking, 'attendees' | 'userOwner'>;
  userRef: string | undefined;
}): string | undefined {
  if (isBookerOrAttendee(roomBooking, userRef)) return intl.formatMessage({ defaultMessage: 'My Booking' });
  return roomBooking.userOwner && getUserFullNameOrDeleted({ intl, user: roomBooking.userOwner });
}
