import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Memberships } from '@/data/hooks/useMemberships';
import { SelectBooker } from '@/features/bookings/sections/SelectBooker';
import { getInviteeOptions } from '../rules/bookingPeople';
import { MultiselectInvitees } from './MultiselectInvitees';

interface SectionPeopleProps {
  members: Memberships;
  userBookedById: string;
  attendees: string[];
  onBookerChange: (userId: string) => void;
  onAttendeesChange: (userIds: string[]) => void;
  isDisabled: boolean;
}

/** Booker, whom only admins can change, and attendees of a new booking. */
export function SectionPeople({
  members,
  userBookedById,
  attendees,
  onBookerChange,
  onAttendeesChange,
  isDisabled,
}: SectionPeopleProps) {
  const intl = useIntl();
  const { isAdmin, membership, organization } = useOrganizationContext();
  const booker = members.memberships.find(({ user }) => user?.id === userBookedById);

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
        invitees={getInviteeOptions({ booker, candidates: members.memberships, intl, membership, organization })}
        members={members}
        selected={attendees}
        onSelect={onAttendeesChange}
        isDisabled={isDisabled}
      />
    </>
  );
}
