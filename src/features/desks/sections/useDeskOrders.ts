import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { formatDay } from '@/data/helpers/intervals';
import { displaySeatsLabel } from '@/data/helpers/resources';
import { join } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Orders } from '@/features/payments/checkout/orders';
import { findDeskBooking, type SentDeskBooking } from '../api/findDeskBooking';

/** The desks of the location: whoever takes another one hears first that they have the one before. */
export function useDeskOrders(): Orders<DeskBooking, SentDeskBooking> {
  const intl = useIntl();
  const { id, timezoneId } = usePlace().organization;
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
