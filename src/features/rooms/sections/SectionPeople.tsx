import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { getUserFullNameWithCompanyName } from '@/data/helpers/names';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { getInvitees } from '../rules/bookingPeople';
import { MultiselectInvitees } from './MultiselectInvitees';

interface SectionPeopleProps {
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  userBookedById: string;
  attendees: string[];
  onBookerChange: (userId: string) => void;
  onAttendeesChange: (userIds: string[]) => void;
  isDisabled: boolean;
}

/** Whom a new booking is for, as far as the viewer may choose, and who is invited. */
export function SectionPeople({
  membership,
  organization,
  userBookedById,
  attendees,
  onBookerChange,
  onAttendeesChange,
  isDisabled,
}: SectionPeopleProps) {
  const intl = useIntl();
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();
  const header = intl.formatMessage({ defaultMessage: 'People' });
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const booker = memberships.find(({ user }) => user?.id === userBookedById);

  return (
    <>
      {isAdmin && (
        <SectionGroupSelect
          header={header}
          iconLeftNameAndroid="people-outline"
          label={intl.formatMessage({ defaultMessage: 'Booker' })}
          isSearchBar
          withPhoto
          items={memberships.flatMap(({ company, user }) =>
            user
              ? {
                  key: user.id,
                  value: user.id,
                  label: getUserFullNameWithCompanyName({ company, intl, user }),
                  photoUrl: user.photoUrl,
                }
              : [],
          )}
          selected={userBookedById}
          onChange={onBookerChange}
        />
      )}
      <MultiselectInvitees
        header={isAdmin ? undefined : header}
        invitees={getInvitees({ booker, candidates: memberships, intl, membership, organization })}
        selected={attendees}
        onSelect={onAttendeesChange}
        isDisabled={isDisabled}
      />
    </>
  );
}
