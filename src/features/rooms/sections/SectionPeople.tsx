import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { SelectBooker } from '@/features/bookings/sections/SelectBooker';
import { getInvitees } from '../rules/bookingPeople';
import { MultiselectInvitees } from './MultiselectInvitees';

interface SectionPeopleProps {
  userBookedById: string;
  attendees: string[];
  onBookerChange: (userId: string) => void;
  onAttendeesChange: (userIds: string[]) => void;
  isDisabled: boolean;
}

/** Whom a new booking is for, as far as the viewer may choose, and who is invited. */
export function SectionPeople({
  userBookedById,
  attendees,
  onBookerChange,
  onAttendeesChange,
  isDisabled,
}: SectionPeopleProps) {
  const intl = useIntl();
  const { isAdmin, membership, organization } = usePlace();
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();
  const booker = memberships.find(({ user }) => user?.id === userBookedById);

  return (
    <>
      {isAdmin && <SelectBooker selected={userBookedById} onChange={onBookerChange} />}
      <MultiselectInvitees
        header={
          isAdmin
            ? undefined
            : intl.formatMessage({
                id: 'suite-modal-organization-bookings-booking-create-section-people',
                defaultMessage: 'People',
              })
        }
        invitees={getInvitees({ booker, candidates: memberships, intl, membership, organization })}
        selected={attendees}
        onSelect={onAttendeesChange}
        isDisabled={isDisabled}
      />
    </>
  );
}
