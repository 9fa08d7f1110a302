import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { type Asking, isAdministrator } from '../../access';
import { presentPerson } from '../../people';
import { pickFields } from '../../records';

function presentHost(asking: Asking, { organizationRef, userRefHost }: Visit | VisitRequest) {
  const person = presentPerson(asking, organizationRef, userRefHost);
  return { userHost: person?.user, membershipRefHost: person?.membershipRef };
}

/** The note is between the host and the administrators. */
export function presentVisit(asking: Asking, { comment, ...visit }: Visit): Visit {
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

export const presentVisitRequest = (asking: Asking, request: VisitRequest): VisitRequest => ({
  ...request,
  ...presentHost(asking, request),
});
