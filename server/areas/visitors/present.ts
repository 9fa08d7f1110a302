import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { isAdministrator, type RequestContext } from '../../access';
import { presentParticipant } from '../../people';
import { pickFields } from '../../records';

function presentHost(asking: RequestContext, { organizationRef, userRefHost }: Visit | VisitRequest) {
  const person = presentParticipant(asking, organizationRef, userRefHost);
  return { userHost: person?.user, membershipRefHost: person?.membershipRef };
}

/** The note is between the host and the administrators. */
export function presentVisit(asking: RequestContext, { comment, ...visit }: Visit): Visit {
  const { organizationRef, userRefHost } = visit;
  const isPrivy = userRefHost === asking.viewer?.userRef || isAdministrator(asking, organizationRef);
  return {
    ...visit,
    ...(isPrivy && { comment }),
    ...presentHost(asking, visit),
    organization: pickFields(
      asking.data.organizations.find(({ id }) => id === organizationRef),
      ['id', 'title', 'address', 'timezoneId', 'visitorsCheckOutEnabled'],
    ),
  };
}

export const presentVisitRequest = (asking: RequestContext, request: VisitRequest): VisitRequest => ({
  ...request,
  ...presentHost(asking, request),
});
