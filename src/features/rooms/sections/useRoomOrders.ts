import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { getInterval } from '@/data/helpers/intervals';
import { join } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { Orders } from '@/features/payments/checkout/orders';
import { findRoomBooking, type SentRoomBooking } from '../api/findRoomBooking';

/** The rooms of the location: whoever takes another one hears first that they have the one before. */
export function useRoomOrders(): Orders<RoomBooking, SentRoomBooking> {
  const intl = useIntl();
  const { id, timezoneId } = usePlace().organization;
  return {
    subject: `/room_bookings/${id}`,
    find: findRoomBooking,
    describe: ({ dateEnd: endDate, dateStart: startDate, room }) =>
      join([room?.title, getInterval({ startDate, endDate, intl, now: getServerTime(), timezoneId })], ', '),
  };
}
