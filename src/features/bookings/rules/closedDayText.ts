import type { IntlShape } from 'react-intl';

/** Error text of a date picker if the location is closed on the selected day. */
export const getClosedDayText = (intl: IntlShape) =>
  intl.formatMessage({
    id: 'suite-modal-organization-bookings-booking-edit-error-date-day-disabled',
    defaultMessage: 'Select a correct date. This day is not available.',
  });
