import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { isAdministrator, type RequestContext } from '../../access';
import { presentParticipant } from '../../people';
import { pickFields } from '../../records';

function presentHost(context: RequestContext, { organizationRef, userRefHost }: Visit | VisitRequest) {
  const person = presentParticipant(context, organizationRef, userRefHost);
  return { userHost: person?.user, membershipRefHost: person?.membershipRef };
}

/** Only the host and administrators can see the comment. */
export function presentVisit(context: RequestContext, { comment, ...visit }: Visit): Visit {
  const { organizationRef, userRefHost } = visit;
  const canReadDetails = userRefHost === context.viewer?.userRef || isAdministrator(context, organizationRef);
  return {
    ...visit,
    ...(canReadDetails && { comment }),
    ...presentHost(context, visit),
    organization: pickFields(
      context.data.organizations.find(({ id }) => id === organizationRef),
      ['id', 'title', 'address', 'timezoneId', 'visitorsCheckOutEnabled'],
    ),
  };
}

export const presentVisitRequest = (context: RequestContext, request: VisitRequest): VisitRequest => ({
  ...request,
  ...presentHost(context, request),
});
