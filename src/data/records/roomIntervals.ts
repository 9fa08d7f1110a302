/**
 * The lengths of time that a room's settings choose from. Most are stored by a name; the tables give its minutes,
 * in the order in which pickers list the choices.
 */
type MinutesByName = Record<string, number>;

/** Of the shortest and the longest booking. */
export const BOOKING_DURATION_MINUTES_ARRAY = [5, 10, 15, 30, 45, 60, 120, 180, 240, 300, 360, 480, 1440];

/** Of the grid on which bookings start and end. */
export const BOOKING_STEP_MINUTES_ARRAY = [5, 10, 15, 30];

export const ROOM_PREPARATION_MINUTES_ZERO_MINUTES = 'PROPERTY_PREPARATION_MINUTES_ZERO_MINUTES';

/** How long a room stays free before and after every booking. */
export const roomPreparationMinutes: MinutesByName = {
  [ROOM_PREPARATION_MINUTES_ZERO_MINUTES]: 0,
  ROOM_PREPARATION_MINUTES_FIVE_MINUTES: 5,
  ROOM_PREPARATION_MINUTES_TEN_MINUTES: 10,
  PROPERTY_PREPARATION_MINUTES_FIFTEEN_MINUTES: 15,
  PROPERTY_PREPARATION_MINUTES_THIRTY_MINUTES: 30,
  PROPERTY_PREPARATION_MINUTES_SIXTY_MINUTES: 60,
};

export const AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES = 'AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES';

/** How long after its start a booking is deleted when nobody has checked in. */
export const autoReleaseMinutes: MinutesByName = {
  [AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES]: 5,
  AUTO_RELEASE_INTERVAL_TYPE_TEN_MINUTES: 10,
  AUTO_RELEASE_INTERVAL_TYPE_FIFTEEN_MINUTES: 15,
};

export const CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES = 'CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES';

/** How long before the start check-in opens. */
export const checkInMinutes: MinutesByName = {
  [CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES]: 0,
  CHECK_IN_INTERVAL_TYPE_FIVE_MINUTES: 5,
  CHECK_IN_INTERVAL_TYPE_TEN_MINUTES: 10,
  CHECK_IN_INTERVAL_TYPE_FIFTEEN_MINUTES: 15,
};
