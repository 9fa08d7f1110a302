import type { IntlShape } from 'react-intl';

/** Said below a day on which nothing can be booked. */
export const getClosedDayText = (intl: IntlShape) =>
  intl.formatMessage({
    id: 'suite-modal-organization-bookings-booking-edit-error-date-day-disabled',
    defaultMessage: 'Select a correct date. This day is not available.',
  });
