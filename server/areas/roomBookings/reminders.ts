import { REMINDER_LEAD_TIME } from '@/features/rooms/rules/bookingTimes';
import type { Data } from '../../data/data';
import { sendPush } from '../../pushes';
import { toIsoString } from '../../records';

/** Sends a push notification shortly before a booking starts. Bookings made later than that get no reminder. */
export function sendBookingReminders(data: Data) {
  const now = Date.now();
  const until = now + REMINDER_LEAD_TIME;
  // Compare ISO strings without parsing them, because this checks all bookings ever made.
  const after = toIsoString(Math.max(now, data.roomsRemindedUntil));
  const last = toIsoString(until);
  for (const { dateStart, deleteDate, id, organizationRef, roomRef, userRefOwner } of data.roomBookings) {
    if (dateStart <= after || dateStart > last || deleteDate) continue;
    sendPush(data, userRefOwner, {
      title: data.rooms.find((room) => room.id === roomRef)?.title ?? '',
      body: 'Your booking starts in 5 minutes.',
      payload: { type: 'BOOKING_START_PUSH', organizationId: organizationRef, roomBookingId: id },
    });
  }
  data.roomsRemindedUntil = until;
}
