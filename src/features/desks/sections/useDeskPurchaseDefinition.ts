import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { formatDay } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { DeskBooking } from '@/data/records/deskBooking';
import { displaySeatsLabel } from '@/data/records/resources';
import { join } from '@/data/texts/texts';
import type { PurchaseDefinition } from '@/features/payments/checkout/purchaseDefinition';
import { findDeskBooking, type RequestedDeskBooking } from '../api/findDeskBooking';

/**
 * Defines purchases of desk bookings. All desks of a location share the `subject`: if the response to a booking was
 * lost, an alert shows the booking before the user books another desk.
 */
export function useDeskPurchaseDefinition(): PurchaseDefinition<DeskBooking, RequestedDeskBooking> {
  const intl = useIntl();
  const { id, timezoneId } = useOrganizationContext().organization;
  return {
    subject: `/desk_bookings/${id}`,
    find: findDeskBooking,
    describe: ({ desk, seats, startDate }) =>
      join(
        [
          desk?.title,
          displaySeatsLabel({ intl, seats }),
          formatDay(startDate, { intl, now: getServerTime(), timezoneId }),
        ],
        ', ',
      ),
  };
}
