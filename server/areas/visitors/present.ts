import type { Visit } from '@/data/records/visit';
import type { Asking } from '../../access';
import { presentUser } from '../../people';
import { presentOrganization } from '../organizations/present';

export function presentVisit(asking: Asking, visit: Visit): Visit {
  return {
    ...visit,
    userHost: presentUser(asking, visit.userRefHost),
    organization: asking.data.organizations
      .filter(({ id }) => id === visit.organizationRef)
      .map((organization) => presentOrganization(asking, organization))[0],
  };
}
