import type { Membership } from '@/data/records/membership';
import type { Data } from './data/data';
import { removeWhere } from './records';

/** Nobody has to decide on what is the case by now. */
export function removeFulfilledRequests(data: Data, { companyRef, organizationRef, userRef }: Membership) {
  removeWhere(
    data.membershipRequests,
    (request) =>
      request.userRef === userRef &&
      request.organizationRef === organizationRef &&
      (!request.companyRef || request.companyRef === companyRef),
  );
}
