import type { Membership } from '@/data/records/membership';
import type { Data } from './data/data';
import { removeWhere } from './records';

/** Takes away the requests that are decided, or that nobody can decide any more, with their marks. */
export function dropRequests(data: Data, isDropped: (request: Data['membershipRequests'][number]) => boolean) {
  const dropped = data.membershipRequests.filter(isDropped).map(({ id }) => id);
  removeWhere(data.membershipRequests, ({ id }) => dropped.includes(id));
  removeWhere(data.badges, ({ membershipRequestRef = '' }) => dropped.includes(membershipRequestRef));
}

/** Nobody has to decide on what is the case by now. */
export function dropFulfilledRequests(data: Data, { companyRef, organizationRef, userRef }: Membership) {
  dropRequests(
    data,
    (request) =>
      request.userRef === userRef &&
      request.organizationRef === organizationRef &&
      (!request.companyRef || request.companyRef === companyRef),
  );
}
