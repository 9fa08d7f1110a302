/**
 * Options for durations in the room settings. Most are stored by name; these tables contain the minutes, in the order
 * of the select options.
 */
type MinutesByOption = Record<string, number>;

/** Options for the minimum and maximum duration of a booking. */
export const BOOKING_DURATION_MINUTES_ARRAY = [5, 10, 15, 30, 45, 60, 120, 180, 240, 300, 360, 480, 1440];

/** Options for the step of start and end times. */
export const BOOKING_STEP_MINUTES_ARRAY = [5, 10, 15, 30];

export const ROOM_PREPARATION_MINUTES_ZERO_MINUTES = 'PROPERTY_PREPARATION_MINUTES_ZERO_MINUTES';

/** How long a room stays free before and after each booking. */
export const roomPreparationMinutes: MinutesByOption = {
  [ROOM_PREPARATION_MINUTES_ZERO_MINUTES]: 0,
  ROOM_PREPARATION_MINUTES_FIVE_MINUTES: 5,
  ROOM_PREPARATION_MINUTES_TEN_MINUTES: 10,
  PROPERTY_PREPARATION_MINUTES_FIFTEEN_MINUTES: 15,
  PROPERTY_PREPARATION_MINUTES_THIRTY_MINUTES: 30,
  PROPERTY_PREPARATION_MINUTES_SIXTY_MINUTES: 60,
};

export const AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES = 'AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES';

/** After how many minutes a booking without check-in is cancelled. */
export const autoReleaseMinutes: MinutesByOption = {
  [AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES]: 5,
  AUTO_RELEASE_INTERVAL_TYPE_TEN_MINUTES: 10,
  AUTO_RELEASE_INTERVAL_TYPE_FIFTEEN_MINUTES: 15,
};

export const CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES = 'CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES';

/** How many minutes before the start users can check in. */
export const checkInMinutes: MinutesByOption = {
  [CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES]: 0,
  CHECK_IN_INTERVAL_TYPE_FIVE_MINUTES: 5,
  CHECK_IN_INTERVAL_TYPE_TEN_MINUTES: 10,
  CHECK_IN_INTERVAL_TYPE_FIFTEEN_MINUTES: 15,
};
