import type { IntlShape } from 'react-intl';
import { hasMembershipRoleCommunityAccess, isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { User } from '@/data/records/user';
import { disambiguateNames, getUserFullNameOrDeleted, getUserFullNameWithCompanyName } from '@/data/texts/names';

/** A user who can be invited to a booking. */
export interface Candidate {
  user?: User;
  company?: Partial<Company>;
}

export interface Invitee {
  id: string;
  label: string;
  email?: string;
  photoUrl?: string;
}

/**
 * Returns the users who can be invited: first the booker's colleagues, then all other members with their companies, if
 * the viewer can see the community.
 */
export function getInviteeOptions({
  booker,
  candidates,
  intl,
  membership,
  organization,
}: {
  booker: Candidate | undefined;
  candidates: Candidate[];
  intl: IntlShape;
  membership: Partial<Membership> | undefined;
  organization: Organization;
}): Invitee[] {
  if (!booker) return [];
  const companyId = booker.company?.id;
  const isColleague = ({ company }: Candidate) => Boolean(companyId) && company?.id === companyId;
  const others = candidates.filter(({ user }) => user?.id !== booker.user?.id);
  const list = (people: Candidate[], getLabel: (person: Candidate) => string): Invitee[] =>
    people.flatMap((person) =>
      person.user
        ? { id: person.user.id, label: getLabel(person), email: person.user.email, photoUrl: person.user.photoUrl }
        : [],
    );

  return disambiguateNames([
    ...list(others.filter(isColleague), ({ user }) => getUserFullNameOrDeleted({ intl, user })),
    ...(hasMembershipRoleCommunityAccess(membership?.roleType, organization)
      ? list(
          others.filter((person) => !isColleague(person)),
          ({ company, user }) => getUserFullNameWithCompanyName({ company, intl, user }),
        )
      : []),
  ]);
}

/**
 * Returns the users from whom attendees can be selected: members, if the viewer can see them, and current attendees.
 */
export function getAttendeeCandidates({
  booking,
  membership,
  memberships,
}: {
  booking: RoomBooking;
  membership: Partial<Membership> | undefined;
  memberships: Candidate[];
}): Candidate[] {
  const candidates = new Map<string, Candidate>();
  const known = isMembershipRoleTypeAdminOrMember(membership?.roleType) ? memberships : [];
  for (const candidate of [...known, ...(booking.attendees ?? [])]) {
    const { user } = candidate;
    if (user && !candidates.has(user.id)) candidates.set(user.id, candidate);
  }
  return [...candidates.values()];
}
