import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { RoomBooking, RoomBookingAttendee } from '@/data/records/roomBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { userIsCurrentBookingOwner } from '@/features/bookings/rules/permissions';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { Rows } from '@/ui/rows/Rows';
import { fetchBookingAttendeeRemove } from '../api/fetchBookingAttendeeRemove';

/** Who is invited to a booking. People can take themselves out. */
export function BookingAttendees({ booking }: { booking: RoomBooking }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { isAdmin, userRef } = usePlace();

  const canRemove = ({ user }: RoomBookingAttendee) =>
    isAdmin || userIsCurrentBookingOwner(booking, userRef) || Boolean(userRef && user?.id === userRef);

  const { submit: remove } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Remove User' }),
      text: intl.formatMessage({ defaultMessage: 'Are you sure you want to remove the user?' }),
    },
    (attendeeId: string) => {
      animateEaseInEaseOutIOS();
      return dispatch(fetchBookingAttendeeRemove({ attendeeId, roomBookingId: booking.id }));
    },
  );

  return (
    <Rows items={booking.attendees ?? []}>
      {(attendee) => (
        <ButtonPerson
          user={attendee.user}
          membershipId={attendee.membershipRef}
          buttonRight={
            canRemove(attendee) && (
              <ActionIconMoreWithItems
                items={[
                  {
                    label: intl.formatMessage({ defaultMessage: 'Remove' }),
                    isDestructive: true,
                    onTap: () => remove(attendee.id),
                  },
                ]}
              />
            )
          }
        />
      )}
    </Rows>
  );
}
