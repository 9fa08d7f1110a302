import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { nameVisibilities, type User } from '@/data/records/user';
import { VISIBILITY_TYPE_COMPANY, VISIBILITY_TYPE_MEMBERS, VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { findMembershipOfUser, getRole, isAdministrator, isInCompany, type RequestContext } from './access';
import { presentCompanyReference } from './areas/companies/present';
import type { Data } from './data/data';

/* Users in responses, without the fields that the viewer may not read. */

export function presentUser(asking: RequestContext, userRef: string | undefined): User | undefined {
  const user = asking.data.accounts.find((account) => account.userRef === userRef)?.user;
  if (!user) return undefined;
  const viewerRef = asking.viewer?.userRef;
  // Users can't hide from administrators by blocking them.
  if (hasBlocked(asking.data, user.id, viewerRef) && !isAdministeredByViewer(asking, user.id))
    return { id: user.id, restricted: true };
  const { email, phoneNumber, ...open } = user;
  return {
    ...open,
    ...(hasBlocked(asking.data, viewerRef, user.id) && { blocked: true }),
    ...(canReadField(asking, user, user.emailVisibilityType) && { email }),
    ...(canReadField(asking, user, user.phoneNumberVisibilityType) && { phoneNumber }),
  };
}

export const hasBlocked = ({ blocks }: Data, userRef: string | undefined, blockedRef: string | undefined) =>
  blocks.some((block) => block.userRef === userRef && block.blockedRef === blockedRef);

/** Whether the user belongs to a location that the viewer administers, has left it, or has asked to join it. */
const isAdministeredByViewer = (asking: RequestContext, userRef: string) =>
  [...asking.data.memberships, ...asking.data.membershipRequests].some(
    (each) => each.userRef === userRef && isAdministrator(asking, each.organizationRef),
  );

/**
 * Whether the viewer may read a field of this visibility. Administrators of the user's locations can read all fields.
 */
export function canReadField(asking: RequestContext, { id }: User, visibilityType: string | undefined) {
  return (
    id === asking.viewer?.userRef ||
    visibilityType === VISIBILITY_TYPE_PUBLIC ||
    isAdministeredByViewer(asking, id) ||
    asking.data.memberships.some(({ type, userRef, organizationRef, companyRef }) => {
      if (userRef !== id) return false;
      const role = getRole(asking, organizationRef);
      // A location that the user only visits, or has left, doesn't count.
      if (type !== 'member') return false;
      return (
        hasMembershipVisibilityAccess(role, visibilityType) ||
        (visibilityType === VISIBILITY_TYPE_COMPANY && isInCompany(asking, companyRef))
      );
    })
  );
}

/** Whether the viewer may see the user's name on bookings and tickets. */
export const isNameVisible = (asking: RequestContext, user: User) =>
  canReadField(asking, user, nameVisibilities.get(user.profileInBookingsVisibility ?? '') ?? VISIBILITY_TYPE_MEMBERS);

/** Returns a user with their company and membership at a location. */
export function presentParticipant(asking: RequestContext, organizationRef: string, userRef: string | undefined) {
  const user = presentUser(asking, userRef);
  const membership = findMembershipOfUser(asking.data, organizationRef, userRef);
  const company = presentCompanyReference(asking, membership?.companyRef);
  return (
    user && {
      user: { ...user, company: user.restricted ? undefined : company },
      membershipRef: membership && String(membership.id),
    }
  );
}
