import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { isAdministrator, type RequestContext } from '../../access';
import { serializeUserAtLocation } from '../../people';
import { pickFields } from '../../records';

function serializeHost(context: RequestContext, { organizationRef, userRefHost }: Visit | VisitRequest) {
  const person = serializeUserAtLocation(context, organizationRef, userRefHost);
  return { userHost: person?.user, membershipRefHost: person?.membershipRef };
}

/** Only the host and administrators can see the comment. */
export function serializeVisit(context: RequestContext, { comment, ...visit }: Visit): Visit {
  const { organizationRef, userRefHost } = visit;
  const canReadDetails = userRefHost === context.viewer?.userRef || isAdministrator(context, organizationRef);
  return {
    ...visit,
    ...(canReadDetails && { comment }),
    ...serializeHost(context, visit),
    organization: pickFields(
      context.data.organizations.find(({ id }) => id === organizationRef),
      ['id', 'title', 'address', 'timezoneId', 'visitorsCheckOutEnabled'],
    ),
  };
}

export const serializeVisitRequest = (context: RequestContext, request: VisitRequest): VisitRequest => ({
  ...request,
  ...serializeHost(context, request),
});
