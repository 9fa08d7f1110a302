import { REMINDED_BEFORE } from '@/features/rooms/rules/bookingTimes';
import type { Data } from '../../data/data';
import { sendPush } from '../../pushes';

/** Tells people that the room they have booked is about to be theirs. What begins sooner than that reminds nobody. */
export function remindBookers(data: Data) {
  const now = Date.now();
  const until = now + REMINDED_BEFORE;
  for (const { dateStart, deleteDate, id, organizationRef, roomRef, userRefOwner } of data.roomBookings) {
    const start = Date.parse(dateStart);
    if (deleteDate || start <= Math.max(now, data.roomsRemindedUntil) || start > until) continue;
    sendPush(data, userRefOwner, {
      title: data.rooms.find((room) => room.id === roomRef)?.title ?? '',
      body: 'Your booking starts in 5 minutes.',
      payload: { type: 'BOOKING_START_PUSH', organizationId: organizationRef, roomBookingId: id },
    });
  }
  data.roomsRemindedUntil = until;
}
