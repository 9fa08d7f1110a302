import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';
import { presentCompanyReference } from '../companies/present';

export function presentMembershipRequest(
  asking: RequestContext,
  { userRefCreator, ...request }: Data['membershipRequests'][number],
): MembershipRequest {
  return {
    ...request,
    user: presentUser(asking, request.userRef),
    userCreator: presentUser(asking, userRefCreator),
    company: presentCompanyReference(asking, request.companyRef),
  };
}
