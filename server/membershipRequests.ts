import type { Membership } from '@/data/records/membership';
import type { Data } from './data/data';
import { removeWhere } from './records';

/** Removes requests to join a location or company of which the user has become a member. */
export function removeFulfilledRequests(data: Data, { companyRef, organizationRef, userRef }: Membership) {
  removeWhere(
    data.membershipRequests,
    (request) =>
      request.userRef === userRef &&
      request.organizationRef === organizationRef &&
      (!request.companyRef || request.companyRef === companyRef),
  );
}
