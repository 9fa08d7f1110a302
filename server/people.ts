import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { nameVisibilities, type User } from '@/data/records/user';
import { VISIBILITY_TYPE_COMPANY, VISIBILITY_TYPE_MEMBERS, VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { findMembershipOfUser, getRole, isAdministrator, isCompanyMember, type RequestContext } from './access';
import { serializeCompanyReference } from './areas/companies/serialize';
import type { Data } from './data/data';

/* Users in responses, without the fields that the viewer may not read. */

export function serializeUser(context: RequestContext, userRef: string | undefined): User | undefined {
  const user = context.data.accounts.find((account) => account.userRef === userRef)?.user;
  if (!user) return undefined;
  const viewerRef = context.viewer?.userRef;
  // Users can't hide from administrators by blocking them.
  if (hasBlockedUser(context.data, user.id, viewerRef) && !isAdministeredByViewer(context, user.id))
    return { id: user.id, restricted: true };
  const { email, phoneNumber, ...open } = user;
  return {
    ...open,
    ...(hasBlockedUser(context.data, viewerRef, user.id) && { blocked: true }),
    ...(canReadField(context, user, user.emailVisibilityType) && { email }),
    ...(canReadField(context, user, user.phoneNumberVisibilityType) && { phoneNumber }),
  };
}

export const hasBlockedUser = ({ blocks }: Data, userRef: string | undefined, blockedRef: string | undefined) =>
  blocks.some((block) => block.userRef === userRef && block.blockedRef === blockedRef);

/** Whether the user belongs to a location that the viewer administers, has left it, or has asked to join it. */
const isAdministeredByViewer = (context: RequestContext, userRef: string) =>
  [...context.data.memberships, ...context.data.membershipRequests].some(
    (each) => each.userRef === userRef && isAdministrator(context, each.organizationRef),
  );

/**
 * Whether the viewer may read a field of this visibility. Administrators of the user's locations can read all fields.
 */
export function canReadField(context: RequestContext, { id }: User, visibilityType: string | undefined) {
  return (
    id === context.viewer?.userRef ||
    visibilityType === VISIBILITY_TYPE_PUBLIC ||
    isAdministeredByViewer(context, id) ||
    context.data.memberships.some(({ type, userRef, organizationRef, companyRef }) => {
      if (userRef !== id) return false;
      const role = getRole(context, organizationRef);
      // A location that the user only visits, or has left, doesn't count.
      if (type !== 'member') return false;
      return (
        hasMembershipVisibilityAccess(role, visibilityType) ||
        (visibilityType === VISIBILITY_TYPE_COMPANY && isCompanyMember(context, companyRef))
      );
    })
  );
}

/** Whether the viewer may see the user's name on bookings and tickets. */
export const isNameVisible = (context: RequestContext, user: User) =>
  canReadField(context, user, nameVisibilities.get(user.profileInBookingsVisibility ?? '') ?? VISIBILITY_TYPE_MEMBERS);

/** Returns a user with their company and membership at a location. */
export function serializeUserAtLocation(context: RequestContext, organizationRef: string, userRef: string | undefined) {
  const user = serializeUser(context, userRef);
  const membership = findMembershipOfUser(context.data, organizationRef, userRef);
  const company = serializeCompanyReference(context, membership?.companyRef);
  return (
    user && {
      user: { ...user, company: user.restricted ? undefined : company },
      membershipRef: membership && String(membership.id),
    }
  );
}
