import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { getInterval } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { RoomBooking } from '@/data/records/roomBooking';
import { join } from '@/data/texts/texts';
import type { PurchaseDefinition } from '@/features/payments/checkout/purchaseDefinition';
import { findRoomBooking, type RequestedRoomBooking } from '../api/findRoomBooking';

/**
 * Defines purchases of room bookings. All rooms of a location share the `subject`: if the response to a booking was
 * lost, an alert shows the booking before the user books another room.
 */
export function useRoomPurchaseDefinition(): PurchaseDefinition<RoomBooking, RequestedRoomBooking> {
  const intl = useIntl();
  const { id, timezoneId } = useOrganizationContext().organization;
  return {
    subject: `/room_bookings/${id}`,
    find: findRoomBooking,
    describe: ({ dateEnd: endDate, dateStart: startDate, room }) =>
      join([room?.title, getInterval({ startDate, endDate, intl, now: getServerTime(), timezoneId })], ', '),
  };
}
