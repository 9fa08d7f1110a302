import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { formatUserName, getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { RoomBooking, RoomBookingAttendee } from '@/data/records/roomBooking';
import type { User } from '@/data/records/user';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchBookingAttendeeRemove } from '../api/fetchBookingAttendeeRemove';
import { userIsCurrentBookingOwner } from '../rules/permissions';

interface SectionBookingPeopleProps {
  booking: RoomBooking;
  membership: Membership | NetworkMember | undefined;
}

/** Whose booking it is, and who is invited. */
export function SectionBookingPeople({ booking, membership }: SectionBookingPeopleProps) {
  const { attendees = [], membershipRefOwner, organizationRef: organizationId, userCreator, userOwner } = booking;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const isOthersWork = userCreator && userCreator.id !== userOwner?.id;

  const describe = (user: User | undefined, membershipId: string | undefined) => ({
    label: getUserFullNameOrDeleted({ intl, user }),
    description: user?.company?.title,
    photoUrl: user?.photoUrl,
    href: getCommunityMemberOrProfilePathname({ isAdmin, membershipId, organizationId, userId: user?.id }),
  });

  const canRemove = ({ user }: RoomBookingAttendee) =>
    isAdmin || userIsCurrentBookingOwner(booking, userRef) || Boolean(userRef && user?.id === userRef);

  const remove = async (attendeeId: string) => {
    animateEaseInEaseOutIOS();
    try {
      await dispatch(fetchBookingAttendeeRemove({ attendeeId, roomBookingId: booking.id }));
    } catch (error) {
      alertError(getAlertErrorOptions(error, intl));
    }
  };

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'People' })}
      footer={
        isAdmin &&
        isOthersWork &&
        intl.formatMessage(
          { defaultMessage: 'Created by {userCreator}.' },
          { userCreator: formatUserName(userCreator) ?? '' },
        )
      }
    >
      <ButtonFullWithPhoto {...describe(userOwner, membershipRefOwner)} />
      {attendees.map((attendee) => (
        <ButtonFullWithPhoto
          key={attendee.id}
          {...describe(attendee.user, attendee.membershipRef)}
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
      ))}
    </SectionGroup>
  );
}
