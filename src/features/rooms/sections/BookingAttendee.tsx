import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { RoomBookingAttendee } from '@/data/records/roomBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { fetchBookingAttendeeRemove } from '../api/fetchBookingAttendeeRemove';

interface BookingAttendeeProps {
  attendee: RoomBookingAttendee;
  roomBookingId: string;
  canRemove: boolean;
}

export function BookingAttendee({ attendee, roomBookingId, canRemove }: BookingAttendeeProps) {
  const { id: attendeeId, membershipRef, user } = attendee;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { submit: remove, isSubmitting } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Remove User' }),
      subject: formatUserName(user),
      text: intl.formatMessage({ defaultMessage: 'Are you sure you want to remove the user?' }),
    },
    async () => {
      await dispatch(fetchBookingAttendeeRemove({ attendeeId, roomBookingId }));
      animateEaseInEaseOutIOS();
    },
  );

  const items = [
    {
      label: intl.formatMessage({ defaultMessage: 'Remove' }),
      isDestructive: true,
      isLoading: isSubmitting,
      onTap: () => remove(),
    },
  ];
  return (
    <ButtonPerson
      user={user}
      membershipId={membershipRef}
      buttonRight={canRemove && <ActionIconMoreWithItems items={items} />}
    />
  );
}
