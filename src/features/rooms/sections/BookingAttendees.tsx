import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { RoomBooking, RoomBookingAttendee } from '@/data/records/roomBooking';
import { userIsCurrentBookingOwner } from '@/features/bookings/rules/permissions';
import { Rows } from '@/ui/rows/Rows';
import { BookingAttendee } from './BookingAttendee';

/** Attendees of a booking. They can remove themselves, but not each other. */
export function BookingAttendees({ booking }: { booking: RoomBooking }) {
  const { isAdmin, userRef } = useOrganizationContext();

  const canRemove = ({ user }: RoomBookingAttendee) =>
    isAdmin || userIsCurrentBookingOwner(booking, userRef) || Boolean(userRef && user?.id === userRef);

  return (
    <Rows items={booking.attendees ?? []}>
      {(attendee) => <BookingAttendee attendee={attendee} roomBookingId={booking.id} canRemove={canRemove(attendee)} />}
    </Rows>
  );
}
