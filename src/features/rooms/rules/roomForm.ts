import { getInitialVisibility } from '@/data/access/access';
import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { isNumberOfSeatsValid, isStringFilled } from '@/data/forms/validation';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import {
  AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES,
  BOOKING_DURATION_MINUTES_ARRAY,
  CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES,
  ROOM_PREPARATION_MINUTES_ZERO_MINUTES,
} from '@/data/records/roomIntervals';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { getPricesToSave, getPriceValidators, getPriceValues, isFree } from '@/features/payments/rules/priceFields';

/** Returns a duration in minutes as text. Blank if it is no longer offered. */
const getDurationOption = (minutes: number) =>
  BOOKING_DURATION_MINUTES_ARRAY.includes(minutes) ? String(minutes) : '';

/** Returns the initial values of the form: the settings of a room, or the defaults for a new one. */
export function getRoomValues(organization: Organization, room?: Room) {
  return {
    title: room?.title ?? '',
    numberOfSeats: getNumberInputText(room?.numberOfSeats),
    description: room?.description ?? '',
    bookingStepMinutes: String(room?.bookingStepMinutes ?? 15),
    minimumTime: getDurationOption(room?.minimumTime ?? 15),
    maximumTime: getDurationOption(room?.maximumTime ?? 1440),
    preparationMinutes: room?.preparationMinutes ?? ROOM_PREPARATION_MINUTES_ZERO_MINUTES,
    ...getPriceValues(room, organization),
    bookingRefundThreshold: room?.bookingRefundThreshold ?? REFUND_THRESHOLD_ZERO_MINUTES,
    bookingAutoReleaseEnabled: room?.bookingAutoReleaseEnabled ?? false,
    bookingAutoReleaseInterval: room?.bookingAutoReleaseInterval ?? AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES,
    bookingCheckInInterval: room?.bookingCheckInInterval ?? CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES,
    visibilityType: getInitialVisibility(room),
    ...getDoorAccessFormValues(room),
    googleCalendarId: room?.googleCalendarId ?? '',
    googleSyncTwoWayEnabled: !room || Boolean(room.googleSyncTwoWayEnabled),
  };
}

export type RoomValues = ReturnType<typeof getRoomValues>;

/** Validation of the fields. The first invalid field is focused, so the order is that of the form. */
export const getRoomValidators = (organization: Organization) => ({
  title: isStringFilled,
  numberOfSeats: isNumberOfSeatsValid,
  ...getPriceValidators(organization),
  minimumTime: (minimumTime: string, { bookingStepMinutes }: RoomValues) =>
    Number(minimumTime) >= Number(bookingStepMinutes),
});

/** Increases the maximum duration if it would be shorter than the minimum. */
export const getValuesForMinimumTime = (minimumTime: string, { maximumTime }: RoomValues) => ({
  minimumTime,
  maximumTime: Number(minimumTime) > Number(maximumTime) ? minimumTime : maximumTime,
});
export const getValuesForMaximumTime = (maximumTime: string, { minimumTime }: RoomValues) => ({
  maximumTime,
  minimumTime: Number(maximumTime) < Number(minimumTime) ? maximumTime : minimumTime,
});

export function getRoomToSave(
  values: RoomValues,
  photoKey: string | null | undefined,
  { organization, room }: { organization: Organization; room?: Room },
): Partial<Room> {
  const { kisiGroup, saltoksAccessGroup, ...fields } = values;
  // The form only shows this switch for free rooms.
  const bookingAutoReleaseEnabled = values.bookingAutoReleaseEnabled && isFree(values);
  const isGoogleDisconnected = organization.googleConnectionStatus === INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;
  return {
    organizationRef: organization.id,
    ...room,
    ...fields,
    ...getPricesToSave(values, room),
    ...getDoorAccessGroups(values, organization),
    // Without `imageKey`, the server removes the photo.
    imageKey: photoKey ?? undefined,
    numberOfSeats: parseNumberFromString(values.numberOfSeats) ?? null,
    bookingStepMinutes: Number(values.bookingStepMinutes),
    minimumTime: parseNumberFromString(values.minimumTime),
    maximumTime: parseNumberFromString(values.maximumTime),
    bookingAutoReleaseEnabled,
    ...(!bookingAutoReleaseEnabled && {
      bookingAutoReleaseInterval: AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES,
      bookingCheckInInterval: CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES,
    }),
    googleCalendarId: (!isGoogleDisconnected && values.googleCalendarId) || null,
  };
}
